import type { Person } from './records';

/** Returns a getter for a record of each user. `make` creates the record on first use. */
export function perPerson<Kept extends object>(make: (person: Person) => Kept) {
  const kept = new WeakMap<Person, Kept>();
  return (person: Person): Kept => {
    const found = kept.get(person) ?? make(person);
    kept.set(person, found);
    return found;
  };
}

/** Returns one page of a list. Pages are counted from 1. */
export function paginate<Row>(rows: Row[], page = 1, size = 10) {
  const totalPages = Math.max(Math.ceil(rows.length / size), 1);
  return { docs: rows.slice((page - 1) * size, page * size), page, totalPages };
}
