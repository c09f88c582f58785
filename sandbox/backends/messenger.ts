import type {Backend} from '../backend';
import {findPerson} from '../world/people';

/** The office messenger, as the phone asks it to open a chat. */
export const messenger: Backend = {
  name: 'messenger',
  roots: ['/prod/messenger'],
  settings: {messengerHost: '/prod/messenger'},
  needs: 'nothing',
  succeed: answer => answer,
  refuse: ({code, message}) => ({code, message}),
  routes: {
    'GET /chat': ({query}) => {
      const person = findPerson(query['employeeId']);
      if (person?.kind !== 'staff') return {code: -2100, message: '没有账号'};
      // Who has left belongs nowhere.
      if (!person.department) return {code: -2101, message: '已离职'};
      return {code: 1, url: `{pages}/messenger?chat=${encodeURIComponent(person.name)}`};
    },
  },
};
