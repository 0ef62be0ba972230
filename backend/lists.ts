import type { Person } from './records';

/** What the back end keeps for each person, made when it is first asked for. */
export function perPerson<Kept extends object>(make: (person: Person) => Kept) {
  const kept = new WeakMap<Person, Kept>();
  return (person: Person): Kept => {
    const found = kept.get(person) ?? make(person);
    kept.set(person, found);
    return found;
  };
}

/** One page of a list, counted from 1. */
export function paginate<Row>(rows: Row[], page = 1, size = 10) {
  const totalPages = Math.max(Math.ceil(rows.length / size), 1);
  return { docs: rows.slice((page - 1) * size, page * size), page, totalPages };
}
