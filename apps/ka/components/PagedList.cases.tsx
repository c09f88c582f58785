import {Text, View} from 'vantel';
import {PagedList} from './PagedList';

const pages = 3;
const fetchPage = async ({page, limit}: {page: number; limit: number}) => ({
  data: Array.from({length: page < pages ? limit : 5}, (_, at) => ({name: `第${page}页第${at + 1}条`})),
});

export const threePages = () => (
  <View style={{height: 320}}>
    <PagedList fetchPage={fetchPage} renderItem={({name}) => <Text style={{padding: 12}}>{name}</Text>} />
  </View>
);
