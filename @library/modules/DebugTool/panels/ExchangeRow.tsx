import type {HttpRecord} from '@library/common/http';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {copyText} from '@library/common/nativeServices';
import {jsonText} from '../widgets/jsonText';

/** The headers of an answer that are shown: those by which it is found in the back ends' logs. */
const LOG_IDS = ['x-qz-logid', 'x-qz-logId', 'security-log-id'];

const logIdsOf = (headers: unknown) =>
  Object.fromEntries(Object.entries(headers ?? {}).filter(([name]) => LOG_IDS.includes(name)));

/** A JSON text that is only made when it is unfolded. */
function FoldingJson({label, value}: {label: string; value: unknown}) {
  const looks = useTheme(exchangeLooks);
  const [isOpen, setOpen] = useState(false);
  return (
    <Pressable onPress={() => setOpen(!isOpen)} onLongPress={() => void copyText(jsonText(value))}>
      <Text style={looks.label}>{`${label}：点击${isOpen ? '收起' : '查看'}，长按复制`}</Text>
      {isOpen && <Text style={looks.json}>{jsonText(value)}</Text>}
    </Pressable>
  );
}

function Details({record}: {record: HttpRecord}) {
  const looks = useTheme(exchangeLooks);
  const {fullUrl, startTime, time, request, response, responseHeaders} = record;
  return (
    <View style={looks.details}>
      <Pressable onLongPress={() => void copyText(fullUrl)}>
        <Text style={looks.label}>接口路径长按复制</Text>
        <Text style={looks.json}>{fullUrl}</Text>
      </Pressable>
      <Text style={looks.label}>{`开始时间：${startTime}`}</Text>
      <Text style={looks.label}>
        {`接口耗时：${time}ms${time === 0 ? ' - 大概率网络问题或者接口错误' : ''}`}
      </Text>
      <FoldingJson label="接口请求" value={request} />
      <FoldingJson label="响应Header" value={logIdsOf(responseHeaders)} />
      <FoldingJson label="接口响应" value={response} />
    </View>
  );
}

const stateOf = ({time, statusCode}: HttpRecord) =>
  time === 0 ? 'waiting' : statusCode === 200 ? 'good' : 'bad';

/** A request in the colour of its result. A press shows its details. */
export function ExchangeRow({record}: {record: HttpRecord}) {
  const looks = useTheme(exchangeLooks);
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={looks.row}>
      <Pressable
        accessibilityRole="button"
        style={[looks.head, looks[stateOf(record)]]}
        onPress={() => setOpen(!isOpen)}
      >
        <Text style={looks.status}>{`${record.statusCode}/${record.method}`}</Text>
        <Text style={looks.path} numberOfLines={1}>
          {record.aliasUrl}
        </Text>
      </Pressable>
      {isOpen && <Details record={record} />}
    </View>
  );
}

const exchangeLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {marginTop: 6},
    head: {flexDirection: 'row', gap: 8, padding: 8, borderRadius: theme.border_radius_xs},
    waiting: {backgroundColor: 'salmon'},
    good: {backgroundColor: 'lightgreen'},
    bad: {backgroundColor: theme.danger_3},
    status: {fontSize: 13},
    path: {flex: 1, fontSize: 13},
    details: {gap: 8, padding: 8, userSelect: 'none'},
    label: {color: theme.color_text_content, fontSize: 13},
    json: {fontFamily: 'monospace', fontSize: 12, lineHeight: 16},
  });
