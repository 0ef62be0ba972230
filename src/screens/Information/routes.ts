import type { Area } from '#/utils/routeTable';

/** News, messages, outlets, the chat with support, the operator's pages. */
export const information: Area = { routes: {} };
