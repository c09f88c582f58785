import {RequestProxy} from '@library/common/http';
import {isSecretName} from '@library/common/security/redact';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Button, Text, View} from 'vantel';
import {DialogAddKVObjectWithPromise} from '../widgets/dialogs';
import {EditableValueRow} from '../widgets/EditableValueRow';
import {FoldButton, Notice, Section, SwitchRow} from '../widgets/rows';

/** Turns the edited text back into a number if the value was one. */
const sameKind = (before: unknown, text: string) =>
  typeof before === 'number' && text.trim() !== '' && !Number.isNaN(Number(text)) ? Number(text) : text;

function ProxyHeaders({proxy, refresh}: {proxy: RequestProxy; refresh: () => void}) {
  const headers = proxy.getHeaders();
  const change = (next: typeof headers) => {
    proxy.setHeaders(next);
    refresh();
  };
  const add = async () => {
    const {key, value} = await DialogAddKVObjectWithPromise({title: '添加 Header'});
    if (key && value) change({...proxy.getHeaders(), [key]: value});
  };
  const remove = (name: string) => {
    const {[name]: _, ...others} = proxy.getHeaders();
    change(others);
  };
  return (
    <>
      <View style={styles.headersTitle}>
        <Text>Request Headers</Text>
        <Button size="mini" type="text" title="+ Add" onPress={() => void add()} />
      </View>
      {Object.entries(headers).map(([key, value]) => (
        <EditableValueRow
          key={key}
          data={{key, value}}
          isSecret={isSecretName(key)}
          extraButtons={[{text: '删除', onPress: () => remove(key)}]}
          onValueChange={text => change({...proxy.getHeaders(), [key]: sameKind(value, text)})}
        />
      ))}
    </>
  );
}

/** Lets a tester move each client's requests to the other environment. */
export function RequestProxyPanel({refresh}: {refresh: () => void}) {
  const [isOpen, setOpen] = useState(false);
  const proxies = RequestProxy.getAllProxies();
  return (
    <Section title="请求代理" controls={<FoldButton isOpen={isOpen} onChange={setOpen} />}>
      {isOpen && (
        <>
          <Notice>注意：请在登录页或点击「更多-登出」后使用。</Notice>
          {proxies.length === 0 && <Notice>无记录</Notice>}
          {proxies.map(proxy => (
            <View key={proxy.id}>
              <SwitchRow
                title={`${proxy.title}(${proxy.getCurrEnvDesc()})`}
                value={proxy.getApiSwitch()}
                onValueChange={isProduction => {
                  proxy.setApiSwitch(isProduction);
                  refresh();
                }}
              />
              {proxy.canModifyHeaders && <ProxyHeaders proxy={proxy} refresh={refresh} />}
            </View>
          ))}
        </>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  headersTitle: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32},
});
