import {type ComponentType, useState} from 'react';
import {createRoot} from 'react-dom/client';
import {Provider} from 'react-redux';
import * as ReactNative from 'react-native-web';
import {applyMiddleware, legacy_createStore as createStore} from 'redux';
import createSagaMiddleware from 'redux-saga';

// The runtime that the app stands on, whole, with nothing of the app: what its figures are held against.
const {Text, View} = ReactNative;
// Keeps what the page doesn't draw.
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
