import {latest} from '@library/core/latest';
import {isRecord} from '@library/core/isRecord';
import {useEffect, useState} from 'react';
import {type ImService, useImService} from '../im/ImService';
import {loadCache, mergeCache, saveCache} from '../im/imMessageUtils';
import type {ImConversation, ImMessage} from '../im/protocol';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import type {UpsertMessageExt} from './MessageCard';

/** A conversation that a push message names only by its ids. */
export type PushedConversation = {fromPush: true; id: string; shortId: string};

/** Milliseconds that the IM cloud gets for the user's sign-in after the start of the app. */
const TIME_TO_SIGN_IN = 15_000;

/** Waits until the user is signed in at the IM cloud or that has failed. A failed sign-in is repeated first. */
const signIn = (service: ImService) =>
  new Promise<void>(resolve => {
    const {signedIn$, loading$, chatSdkBridge} = service;
    if (signedIn$.value) return resolve();
    const end = () => {
      clearTimeout(timer);
      stops.forEach(stop => stop());
      resolve();
    };
    const timer = setTimeout(end, TIME_TO_SIGN_IN);
    const stops = [
      signedIn$.subscribe(isSignedIn => void (isSignedIn && end())),
      // If the web page isn't ready, another try follows.
      loading$.subscribe(isLoading => void (!isLoading && chatSdkBridge.bridgeReady && end())),
    ];
    if (chatSdkBridge.bridgeReady) void service.initChatSdk();
  });

type Phase = 'loading' | 'ready' | 'failed';
type Shown = {
  phase: Phase;
  /** The newest first. */
  messages: readonly ImMessage[];
  conversation: ImConversation | undefined;
  /** The unread messages that the user hasn't scrolled to yet. */
  unseen: readonly ImMessage['serverId'][];
};

/**
 * The unseen messages that are left when the ones in `visible` have been on the screen. Those above them count as seen,
 * too, except for messages newer than `start`, which have come since the page was opened.
 */
export function withoutSeen(
  unseen: Shown['unseen'],
  messages: readonly ImMessage[],
  visible: Shown['unseen'],
  start?: ImMessage['serverId'],
): Shown['unseen'] {
  const placeOf = (id: ImMessage['serverId'] | undefined) =>
    Math.max(
      messages.findIndex(({serverId}) => serverId === id),
      0,
    );
  const passed = messages.slice(placeOf(start), placeOf(visible[0]));
  const seen = new Set([...visible, ...passed.map(({serverId}) => serverId)]);
  return unseen.some(id => seen.has(id)) ? unseen.filter(id => !seen.has(id)) : unseen;
}

type Params = ImConversation | PushedConversation;

/** The messages of one conversation: first the stored ones, then the present ones, and new ones as they come. */
class Messages {
  readonly shown$: StoreEmitter<Shown>;
  private readonly loads = latest();
  private visible: Shown['unseen'] = [];
  /** The newest message at the opening of the page. */
  private start: ImMessage['serverId'] | undefined;

  constructor(
    private readonly service: ImService,
    private readonly params: Params,
  ) {
    const conversation = 'fromPush' in params ? undefined : params;
    this.shown$ = new StoreEmitter<Shown>({phase: 'loading', messages: [], conversation, unseen: []});
  }

  open() {
    void this.load();
    let last = this.lastId();
    const stop = this.service.conversationList$.subscribe(() => {
      const next = this.lastId();
      if (next !== undefined && last !== undefined && next !== last) void this.load();
      last = next;
    });
    return () => {
      stop();
      this.loads.cancel();
    };
  }

  retry = () => {
    const {chatSdkBridge} = this.service;
    if (!chatSdkBridge.bridgeReady) chatSdkBridge.loadAgain();
    this.change({phase: 'loading'});
    void this.load();
  };

  see = (ids: Shown['unseen']) => {
    this.visible = ids;
    const {unseen, messages} = this.shown$.value;
    const left = withoutSeen(unseen, messages, ids, this.start);
    if (left !== unseen) this.change({unseen: left});
  };

  upsertMessageExt: UpsertMessageExt = (serverId, ext) => {
    const messages = this.shown$.value.messages.map(one =>
      one.serverId === serverId ? {...one, ext: {...one.ext, ...ext}} : one,
    );
    this.change({messages});
    void saveCache(this.params.id, messages);
  };

  private change(part: Partial<Shown>) {
    this.shown$.emit({...this.shown$.value, ...part});
  }

  private inList = () => this.service.conversationList.find(({id}) => id === this.params.id);
  private lastId = () => this.inList()?.lastMessage?.serverId;

  private async load() {
    const {service, params, shown$} = this;
    const isLatest = this.loads.start();
    try {
      const cached = await loadCache(params.id);
      if (!isLatest()) return;
      if (shown$.value.messages.length === 0) this.change({messages: cached});
      await signIn(service);
      const conversation =
        this.inList() ??
        ('fromPush' in params ? await service.getConversationById(params.id, params.shortId) : params);
      const answer = await service.chatSdk.getMessagesByConversationId(params.id);
      if (!isLatest()) return;
      const fresh = Array.isArray(answer) ? (answer as ImMessage[]).filter(isRecord).toReversed() : undefined;
      const messages = fresh ? mergeCache(cached, fresh) : shown$.value.messages;
      this.start ??= messages[0]?.serverId;
      const unread = conversation.unreadMessageList?.map(({serverId}) => serverId) ?? [];
      const unseen = [...new Set([...shown$.value.unseen, ...unread])];
      const left = unseen.filter(id => !this.visible.includes(id));
      this.change({phase: 'ready', conversation, messages, unseen: left});
      if (fresh) void saveCache(params.id, messages);
      if (conversation.unreadMessageList) {
        service.chatSdk.markConversationRead(params.id).catch(error => console.warn('mark as read', error));
      }
    } catch (error) {
      console.warn('SystemMessagePage', error);
      if (isLatest()) this.change({phase: 'failed'});
    }
  }
}

export function useMessages(params: Params) {
  const service = useImService();
  const [messages] = useState(() => new Messages(service, params));
  useEffect(() => messages.open(), [messages]);
  const {retry, see, upsertMessageExt} = messages;
  return {...useEmitterState(messages.shown$), retry, see, upsertMessageExt};
}
