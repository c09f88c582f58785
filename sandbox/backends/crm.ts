import {type Backend, Refusal} from '../backend';

const face = (name: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" fill="#6E55FC"/><text x="32" y="42" font-size="28" font-family="sans-serif" text-anchor="middle" fill="#fff">${name}</text></svg>`;

/** The sales CRM: a gateway for the apps, and what its web host gives away freely. */
export const crm: Backend = {
  name: 'crm',
  roots: ['/prod/crm', '/test/crm'],
  settings: {
    crmGateway: '/prod/crm/tamsk_crm/api',
    crmTestGateway: '/test/crm/tamsk_crm/api',
    avatarHost: '/prod/crm',
    testLane: 'quenby_lane',
  },
  needs: 'session',
  succeed: data => ({code: 200, data: data ?? null, msg: 'success'}),
  refuse: ({code, message}) => ({code, data: null, msg: message}),
  routes: {
    'POST /tamsk_crm/api?path=/pipeline/mode/': () => ({items: [{key: 'industry'}, {key: 'car'}]}),
    'POST /tamsk_crm/api?path=/common/pipeline_mode_style/': () => [
      {key: 'industry', value: 3},
      {key: 'car', value: 4},
    ],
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
