import {Text} from '../basics/Text';
import {Card} from './Card';

export const states = () => (
  <Card>
    <Card.Header content="晨光美妆" extra="查看更多" />
    <Card.Body title="本月数据">
      <Text>212.35万</Text>
    </Card.Body>
    <Card.Footer content={<Text>15:35</Text>} extra="" />
    {false}
  </Card>
);
