import type {Backend} from '../backend';
import {messengerGroups} from '../world/opportunities';
import {people} from '../world/people';

/** The messenger's id of an employee. */
export const openIdOf = (employeeId: unknown) => `ou_${String(employeeId)}`;

const chatPage = (partner: string, kind = '会话') =>
  new Response(
    `<!doctype html><html lang="zh-CN"><meta name="viewport" content="width=device-width" /><title>Tirrel</title><body style="font: 16px/1.6 sans-serif; text-align: center; padding-top: 30vh"><h1 style="font-size: 24px">${partner.replaceAll('<', '&lt;')}</h1><p>Tirrel ${kind}已打开</p></body></html>`,
    {headers: {'Content-Type': 'text/html; charset=utf-8'}},
  );

const portrait = (name: string) =>
  new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 36 36"><rect width="36" height="36" fill="#3693FF"/><text x="18" y="24" font-size="16" font-family="sans-serif" text-anchor="middle" fill="#fff">${name.at(-1)}</text></svg>`,
    {headers: {'Content-Type': 'image/svg+xml'}},
  );

/** 陈晨, the user with a broken picture. */
const WITHOUT_PICTURE = 1000012;

/** The office messenger: chats that the phone or a link opens, and the pictures of its users. */
export const messenger: Backend = {
  name: 'messenger',
  roots: ['/prod/messenger'],
  settings: {
    messengerHost: '/prod/messenger',
    messengerAvatarHost: '/prod/messenger',
    messengerDocumentsHost: '{pages}/documents',
    // The code for mini-programs names 张伟: the phone's messenger is signed in as him.
    miniProgramTestCode: 'mini-1000001',
  },
  needs: 'nothing',
  succeed: answer => answer,
  refuse: ({code, message}) => ({code, message}),
  routes: {
    'GET /client/chat/open': ({query, world}) => {
      const person = people.find(({id}) => openIdOf(id) === query['openId']);
      const group = messengerGroups(world).find(({id}) => String(id) === query['openChatId']);
      return chatPage(person?.name ?? group?.name ?? '会话不存在');
    },
    'GET /client/docs/open': ({query}) => chatPage(query['url'] ?? '文档不存在', '文档'),
    ...Object.fromEntries(
      people.map(({id, name, email}) => [
        `GET /platform/api/v1/user/avatar/${encodeURIComponent(email)}`,
        () => (id === WITHOUT_PICTURE ? new Response('', {status: 404}) : portrait(name)),
      ]),
    ),
  },
};
