import {Text, View} from 'vantel';
import {PagedList} from './PagedList';

const load =
  (total: number) =>
  async ({page, limit}: {page: number; limit: number}) => {
    await new Promise(done => setTimeout(done, 200));
    return Array.from({length: total}, (_, at) => at + 1).slice((page - 1) * limit, page * limit);
  };

const row = (place: number) => <Text style={{padding: 12}}>{`地点 ${place}`}</Text>;

export const places = () => (
  <View style={{height: 400}}>
    <PagedList pagination={{page: 1, limit: 20}} fetchData={load(25)} keyOf={String} renderItem={row} />
  </View>
);

export const nothing = () => (
  <View style={{height: 240}}>
    <PagedList fetchData={load(0)} keyOf={String} renderItem={row} />
  </View>
);
