import type { ComponentType } from 'react';

/** One part of a page that is described as data. */
export interface LayoutNode {
  /** The name under which `mapComponents` holds the component that draws this node. */
  name: string;
  _uid: string;
  props?: object;
  /** Drawn inside this node, in this order. */
  children?: LayoutNode[];
}

type Components = Record<string, ComponentType<any>>;

/** Draws a tree of nodes, each with its own component. A name without a component draws nothing. */
export function LayoutTreeRenderer(node: LayoutNode & { mapComponents: Components }) {
  const { name, props, children, mapComponents } = node;
  const Part = mapComponents[name];
  if (!Part) return null;
  return (
    <Part {...props}>
      {children?.map((inner) => (
        <LayoutTreeRenderer key={inner._uid} {...inner} mapComponents={mapComponents} />
      ))}
    </Part>
  );
}
