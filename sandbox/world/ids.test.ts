/*
 * Checks that ids are not shared between different kinds of things in the made-up company. One
 * world with a fixed clock supplies the data that depend on time, and the fixed lists are imported
 * directly. All ids are gathered by kind while the module loads; the test then walks through the
 * kinds and remembers which one had an id last. A new kind of data is covered as soon as it has an
 * entry in the table.
 */
import {expect, it} from 'vitest';
import {createWorld} from '.';
import {accounts} from './accounts';
import {activitiesIn, visitObjects} from './activities';
import {adPlans} from './adPlans';
import {agencyAccounts, agencyPlans} from './agency';
import {agents} from './agents';
import {shops, users} from '../backends/customerData';
import {relationGroupsIn} from '../backends/customers/relationGroups';
import {favouritesOf} from './cases';
import {cluesIn, followUpsIn} from './clues';
import {visitorTracksIn} from './clues/tracks';
import {companies} from './companies';
import {contactsIn, followRecordsOf} from './contacts';
import {contracts} from './contracts';
import {customersIn} from './customers';
import {dailyReportsIn, reportBook} from './dailyReports';
import {departments} from './departments';
import {productsOfAccount, storesOfAccount} from './groupProducts';
import {accountsOf} from './im';
import {leadsIn, leadTags} from './leads';
import {materials, topics} from './learning';
import {claimedCustomersIn, cooperatingCustomers} from './localCustomers';
import {contactsOfMerchant, localMessagesIn, merchants, plansIn} from './merchants';
import {chatsOf} from './messages';
import {merchantProjects, messengerGroups, opportunitiesSeenBy} from './opportunities';
import {schedules} from './opportunities/schedules';
import {findPerson, people, type Person} from './people';
import {incentiveGroups, projects, specialProjects, tasks} from './projects';
import {proposalsIn} from './proposals';
import {materialActivities, materialShops, shopMaterials} from './shopMaterials';
import {strategies, topics as strategyTopics} from './strategies';
import {visitsIn} from './visits';

/**
 * The clock stands still, so that ages and dates counted from it don't vary between runs. The
 * explicit offset fixes the same instant in whatever time zone the test runs. All entries below
 * share this one world, and thus the data it keeps.
 */
const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
/**
 * The cast asserts that this person exists; the compiler won't notice if the number disappears
 * from the list of people. The opportunities and their tasks and marketing are checked as far as
 * this person sees them.
 */
const opportunities = opportunitiesSeenBy(world, findPerson(1000001) as Person);
/**
 * `id` is optional here, so things without one are accepted and give undefined. The test below
 * then fails for their kind, where dropping them would hide the gap.
 */
const ids = (things: readonly {id?: unknown}[]) => things.map(({id}) => id);

/** The numbers of all things of the company, by kind. */
const kinds: Readonly<Record<string, readonly unknown[]>> = {
  people: ids(people),
  departments: ids(departments),
  companies: ids(companies),
  customers: ids(customersIn(world)),
  accounts: ids(accounts),
  'ad plans': ids(adPlans),
  agents: ids(agents),
  "agencies' spare accounts": ids(
    agents.flatMap(({id}) => agencyAccounts(id)).filter(({balance}) => balance === 0),
  ),
  "agencies' plans": ids(agents.flatMap(({id}) => agencyPlans(world, id))),
  contacts: contactsIn(world).map(({contactId}) => contactId),
  'records of talks': ids(followRecordsOf(world, 5001)),
  opportunities: ids(opportunities),
  "opportunities' tasks": opportunities.flatMap(one => ids(one.tasks)),
  "opportunities' marketing": opportunities.flatMap(({marketing}) => marketing?.['marketingId'] ?? []),
  'merchant projects': merchantProjects.map(({num}) => num),
  "messenger's groups": ids(messengerGroups(world)),
  contracts: contracts.map(({contId}) => contId),
  'relation groups': ids(relationGroupsIn(world)),
  shops: shops.map(({poi_id}) => poi_id),
  "short-video app's users": users.map(({user_id}) => user_id),
  schedules: ids(schedules),
  projects: ids(projects),
  'special projects': ids(specialProjects),
  tasks: ids(tasks),
  'groups rewarded together': ids(incentiveGroups),
  'rewards for customers': projects.flatMap(({more}) => {
    // `more` is loosely typed, hence the cast. Projects without a reward yield an empty list,
    // which `flatMap` drops, so that a reward that is rightly absent doesn't count as a missing
    // id.
    const reward = more?.['activityProjectInfoVo'] as {activityId: number} | undefined;
    return reward?.activityId ?? [];
  }),
  visits: ids(visitsIn(world)),
  "visits' plans": visitsIn(world).flatMap(({plan}) => plan?.id ?? []),
  'daily reports': ids(dailyReportsIn(world)),
  'comments on reports': ids(reportBook(world).comments),
  'likes of reports': ids(reportBook(world).likes),
  cases: favouritesOf(world, findPerson(1000001) as Person).cases,
  "cases' categories": favouritesOf(world, findPerson(1000011) as Person).tags.map(({id}) => id),
  clues: cluesIn(world).map(({clueId}) => clueId),
  "clues' contacts": cluesIn(world).map(({contactId}) => contactId),
  "visitors' tracks": visitorTracksIn(world).map(({actionId}) => actionId),
  "clues' follow-ups": ids(followUpsIn(world)),
  "clues' opportunities": cluesIn(world).flatMap(({opportunityId}) => opportunityId ?? []),
  proposals: ids(proposalsIn(world)),
  strategies: ids(strategies),
  "strategies' topics": strategyTopics.map(({topicId}) => topicId),
  'learning materials': ids(materials),
  'learning topics': ids(topics),
  merchants: ids(merchants),
  "merchants' contacts": merchants.flatMap(merchant => ids(contactsOfMerchant(merchant))),
  "merchants' plans": ids(plansIn(world).list),
  'service accounts': accountsOf(world, 1000011).map(({senderid}) => senderid),
  'private messages': chatsOf(world, findPerson(1000001) as Person).flatMap(({clientId, dialogId}) => [
    clientId,
    dialogId,
  ]),
  'messages about merchants': localMessagesIn(world).map(({message_id}) => message_id),
  leads: leadsIn(world).map(({leadId}) => leadId),
  'claimed customers': claimedCustomersIn(world).map(({row}) => row.localCustomerId),
  'cooperating customers': cooperatingCustomers.map(({row}) => row.localCustomerId),
  "customers' accounts": [
    ...claimedCustomersIn(world).map(({row}) => row.uid),
    ...cooperatingCustomers.map(({row}) => row.uid),
  ],
  "customers' stores": cooperatingCustomers.flatMap(({row}) =>
    storesOfAccount(row.uid).map(({poiId}) => poiId),
  ),
  "customers' products": cooperatingCustomers.flatMap(({row}) =>
    productsOfAccount(row.uid).map(({product}) => product.productId),
  ),
  "leads' tags": leadTags.map(({tagId}) => tagId),
  'objects of visits': visitObjects.map(({entityIdStr}) => entityIdStr),
  activities: activitiesIn(world).list.map(({activityId}) => activityId),
  "activities' steps": activitiesIn(world).list.map(({activityProgressId}) => activityProgressId),
  "shops' activities": materialActivities.map(({activityId}) => activityId),
  'shops with material': materialShops.map(({poiId}) => poiId),
  "shops' numbers": materialShops.map(({uid}) => uid),
  'shop materials': shopMaterials.map(({materialId}) => materialId),
};

// Ids may repeat within a kind, but not across kinds. If a project and a task both had the number
// 7001, the result would contain 'projects and tasks: 7001'.
it('gives no two kinds of things the same number, so that no id passes for another', () => {
  // Maps an id, as text, to the kind in which it was last seen.
  const owners = new Map<string, string>();
  // Clashes are collected and compared at the end, so that one run names them all instead of
  // stopping at the first.
  const shared = new Set<string>();
  for (const [kind, numbers] of Object.entries(kinds)) {
    // An empty list would pass the comparison without having checked anything. The second argument
    // puts the kind into the failure message.
    expect(numbers.length, kind).toBeGreaterThan(0);
    // Must come before the conversion to text, which would turn a missing id into the ordinary
    // string 'undefined'.
    expect(numbers, kind).not.toContain(undefined);
    // Some kinds have numbers as ids and others strings, such as the learning materials. As text,
    // 5001 and '5001' count as the same id.
    for (const id of numbers.map(String)) {
      const other = owners.get(id);
      if (other && other !== kind) shared.add(`${other} and ${kind}: ${id}`);
      // The later kind takes over the id. If three kinds share one, the first is reported with the
      // second, and the second with the third.
      owners.set(id, kind);
    }
  }
  // Compared as a list, so that a failure prints the clashes themselves and not just their number.
  expect([...shared]).toEqual([]);
});
