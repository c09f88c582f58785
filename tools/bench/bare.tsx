import {type ComponentType, useState} from 'react';
import {createRoot} from 'react-dom/client';
import {Provider} from 'react-redux';
import * as ReactNative from 'react-native-web';
import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';

// The runtime libraries of the app without the app, for comparing figures.
const {Text, View} = ReactNative;
// Keeps the bundler from dropping components that this page doesn't draw.
Object.assign(globalThis, {runtime: {...ReactNative}});
const store = createStore(() => ({}), applyMiddleware(createSagaMiddleware()));

function Bare() {
  const [Page, setPage] = useState<ComponentType | null>(null);
  const open = () => void import('./barePage').then(({BarePage}) => setPage(() => BarePage));
  return (
    <View style={{flex: 1}}>
      <Text>第一页</Text>
      <Text onPress={open}>打开</Text>
      {Page && <Page />}
    </View>
  );
}

createRoot(document.getElementById('app') as HTMLElement).render(
  <Provider store={store}>
    <Bare />
  </Provider>,
);
