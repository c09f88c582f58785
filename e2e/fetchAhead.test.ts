import {basename} from 'node:path';
import {expect, it} from 'vitest';
import {isSafari, takePhone} from './phone';

const phone = takePhone({fetchesAhead: true});

it('opens a page that the user has never seen without a connection, once the files of its app are there', async ({
  skip,
}) => {
  skip(isSafari, 'the browser that plays iPhones keeps no files, as theirs do');
  const {page} = phone;
  const fetched = new Set<string>();
  page.on('requestfinished', request => fetched.add(basename(request.url())));
  const isListed = page.waitForResponse('**/builtin/crm/files.json');
  await phone.start(1000011);
  const listed: string[] = await (await isListed).json();
  // The others are what the host shares.
  const files = listed.filter(file => file.endsWith('.js')).map(file => basename(file));
  await expect.poll(() => files.filter(file => !fetched.has(file))).toEqual([]);
  await page.context().setOffline(true);
  await phone.open({appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: 60001}});
  await phone.seePage('客户详情');
});
