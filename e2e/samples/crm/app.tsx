import {describePages} from '@library/common/analytics';
import {fetchCaller} from '@library/common/http';
import {KQ_GET_USER_INFO_PATH} from '@library/common/http/paths';
import type {UserInfo} from '@library/common/session';
import {Container} from '@library/components';
import {VideoWrapper} from '@library/components/VideoPlayer';
import {BridgeWebView, WebView, type WebViewHandle} from '@library/components/Webview';
import {OstrelAppManager, OstrelEmbedManager, PageRouteEnum} from '@library/core/microAppSurface';
import {lazyPage} from '@library/core/navigation';
import {type Action, call, put, reducerMirror, sagaMirror, storeFactory} from '@library/core/store';
import {oncePerUser} from '@library/shared/data';
import {use, useEffect, useRef, useState} from 'react';
import {Pressable} from 'react-native';
import {Provider, useDispatch, useSelector} from 'react-redux';
import {Text} from 'vantel';
import {createNavigator, usePageNavigation, useRouteParams} from '../untyped';

type Visits = {readonly seen: readonly string[]; readonly salesperson: string};
const initial: Visits = {seen: [], salesperson: ''};

const {actions, actionTypes, reducer} = reducerMirror(
  ['open', 'loaded', 'failed'],
  'SAMPLE_VISITS',
  types => ({
    [types.open]: (state, {payload}: Action<string>) => ({...state, seen: [...state.seen, payload]}),
    [types.loaded]: (state, {payload}: Action<string>) => ({...state, salesperson: payload}),
    [types.failed]: state => ({...state, salesperson: '加载失败'}),
  }),
  initial,
);

const saga = sagaMirror({
  *[actionTypes.open]() {
    try {
      const user = yield* call(() => fetchCaller.get<UserInfo>(KQ_GET_USER_INFO_PATH));
      yield* put(actions.loaded(user.employeeName ?? ''));
    } catch {
      yield* put(actions.failed());
    }
  },
});

function CustomerDetail() {
  const {customer_id: customer} = useRouteParams<{customer_id: string}>();
  const {seen, salesperson} = useSelector(({visits}: {visits: Visits}) => visits);
  const dispatch = useDispatch();
  const {navigateNext} = usePageNavigation();
  useEffect(() => void dispatch(actions.open(customer)), [customer, dispatch]);

  const next = String(Number(customer) + 1);
  return (
    <Container title={`客户 ${customer}`}>
      <Text>{`已看 ${seen.join(' ')}`}</Text>
      <Text>{`负责人 ${salesperson}`}</Text>
      <Pressable onPress={() => navigateNext({routeName: 'CustomerDetail', params: {customer_id: next}})}>
        <Text>下一位</Text>
      </Pressable>
    </Container>
  );
}

/** Shown outside of the pages, so that a name that can't be read breaks the whole app. */
const Salesperson = () => (
  <Text>{useSelector(({visits}: {visits: Visits}) => visits.salesperson).trim() && '有负责人'}</Text>
);

const owner = oncePerUser(() => fetchCaller.get<UserInfo>(KQ_GET_USER_INFO_PATH));

/** Shown on a page, so that an answer without a name breaks only that page. */
const CustomerOwner = () => <Text>{`归属 ${use(owner()).employeeName?.trim()}`}</Text>;

function CustomerWebPage() {
  const {url, refused, ...more} = useRouteParams<{
    url: string;
    headers?: Record<string, string>;
    script?: string;
    refused?: string;
  }>();
  const {navigatePrev} = usePageNavigation();
  return (
    <Container title="客户网页">
      <BridgeWebView
        source={{uri: url, headers: more.headers}}
        injectedJavaScriptBeforeContentLoaded={more.script}
        renderError={(_domain, _code, description) => <Text>{`打不开 ${description}`}</Text>}
        onShouldStartLoadWithRequest={refused ? request => !request.url.includes(refused) : undefined}
        onRequestClose={() => navigatePrev(-1)}
      />
    </Container>
  );
}

const chart = `<p id="chart"></p><script>
const draw = kind => {
  document.getElementById('chart').textContent = kind;
  ReactNativeWebView.postMessage('画好了' + kind);
};
document.addEventListener('message', ({data}) => draw(data));
</script>`;

function CustomerChart() {
  const webView = useRef<WebViewHandle>(null);
  const [told, setTold] = useState('');
  return (
    <Container title="客户图表">
      <WebView
        ref={webView}
        source={{html: chart}}
        injectedJavaScript="draw('折线图')"
        onMessage={({nativeEvent}) => setTold(nativeEvent.data)}
      />
      <Text>{told}</Text>
      <Pressable onPress={() => webView.current?.postMessage('柱状图')}>
        <Text>换一种</Text>
      </Pressable>
    </Container>
  );
}

/** Plays the customer app. `edition` tells which copy of the bundle runs. */
export function startCrm(edition: string) {
  const store = storeFactory({visits: reducer}, [saga]);
  describePages('crm', {CustomerDetail: {id: 'PF0058'}});
  const Navigator = createNavigator('crm', {
    CustomerDetail,
    CustomerOwner,
    CustomerWebPage,
    CustomerChart,
    CustomerFilm: () => (
      <Container title="客户视频">
        <VideoWrapper source="/prod/images/film.webm" loop />
      </Container>
    ),
    CustomerAdd: lazyPage(async () => (await import('./CustomerAdd')).CustomerAdd),
  });
  OstrelAppManager.registryApp('crm', () => (
    <Provider store={store}>
      <Text>{edition}</Text>
      <Salesperson />
      <Navigator />
    </Provider>
  ));
  OstrelEmbedManager.registerComponent(PageRouteEnum.CustomerListPage, {
    appAuthCode: 'crm',
    componentCode: 'CUSTOMER_LIST_PAGE_CRM_CUSTOMER_LIST',
    component: () => <Text>客户列表</Text>,
  });
}
