import type {FoundEmployee} from '../../app/api';

export const LIMIT = 2000;

type People = readonly FoundEmployee[];
/** `refusal` tells why a choice isn't possible. */
type Choice = {people: People; refusal?: string};

const idsOf = (people: People) => new Set(people.map(({employee_id}) => String(employee_id)));

export const isChosen = (chosen: People, {employee_id}: FoundEmployee) =>
  chosen.some(one => String(one.employee_id) === String(employee_id));

export function togglePerson(chosen: People, person: FoundEmployee): Choice {
  const others = chosen.filter(({employee_id}) => String(employee_id) !== String(person.employee_id));
  if (others.length < chosen.length) return {people: others};
  if (chosen.length >= LIMIT) return {people: chosen, refusal: `选择人数已达${LIMIT}上限`};
  return {people: [...chosen, person]};
}

export function hasAll(chosen: People, listed: People): boolean {
  const ids = idsOf(chosen);
  return listed.length > 0 && listed.every(({employee_id}) => ids.has(String(employee_id)));
}

/** Chooses all listed people, or none of them if all are chosen. */
export function toggleAll(chosen: People, listed: People): Choice {
  if (hasAll(chosen, listed)) {
    const ids = idsOf(listed);
    return {people: chosen.filter(({employee_id}) => !ids.has(String(employee_id)))};
  }
  const ids = new Set<string>();
  const people = [...chosen, ...listed].filter(({employee_id}) => {
    const isNew = !ids.has(String(employee_id));
    ids.add(String(employee_id));
    return isNew;
  });
  return people.length > LIMIT ? {people: chosen, refusal: `选择人数超过${LIMIT}人数限制`} : {people};
}
