/** Services that use XML internally send an empty object for an element without a value. */
const isEmptyElement = (value: unknown) =>
  typeof value === 'object' && !!value && !Array.isArray(value) && !Object.keys(value).length;

/** Fields that the app sends back to the service, which expects them as it has sent them. */
const returned = ['next', 'lat', 'lng', 'headQuarter'];

/**
 * Makes the function that cleans an answer: it removes what services send in place of a missing value. That is null,
 * also as an entry of a list, and an empty object inside a record. Otherwise one odd record could crash a screen. In
 * the answer itself an empty object stays, because it can mean an empty result. `texts` are fields that say something
 * when they are empty: there, both become an empty text.
 */
export function withoutNulls(texts: readonly string[] = []) {
  const clean = (value: unknown, isInside = false): unknown => {
    if (Array.isArray(value)) {
      return value.filter((entry) => entry != null).map((entry) => clean(entry, true));
    }
    if (typeof value !== 'object' || value === null) return value;
    const fields = Object.entries(value).flatMap(([name, field]): [string, unknown][] => {
      if (returned.includes(name)) return [[name, field]];
      const isMissing = field === null || (isInside && isEmptyElement(field));
      if (!isMissing) return [[name, clean(field, true)]];
      return texts.includes(name) ? [[name, '']] : [];
    });
    return Object.fromEntries(fields);
  };
  return (answer: unknown) => clean(answer);
}
