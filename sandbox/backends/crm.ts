import {type Backend, businessEnvelope, Refusal} from '../backend';

const face = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" fill="#6E55FC"/><text x="32" y="42" font-size="28" font-family="sans-serif" text-anchor="middle" fill="#fff">${name}</text></svg>`;

/** The files of the sales CRM's web host that need no session. */
export const crm: Backend = {
  name: 'crm',
  roots: ['/prod/crm', '/test/crm'],
  settings: {
    avatarHost: '/prod/crm',
    testLane: 'quenby_lane',
    preReleaseLane: 'ppe_lane',
  },
  needs: 'nothing',
  ...businessEnvelope(200),
  routes: {
    'GET /feUtils/employees/avatar': {
      needs: 'nothing',
      answer: ({world, query}) => {
        const person = world.people.find(({id}) => id === Number(query['employeeId']));
        if (!person) throw new Refusal(404, '没有该员工');
        return new Response(face(person.name.at(-1) ?? ''), {headers: {'Content-Type': 'image/svg+xml'}});
      },
    },
  },
};
