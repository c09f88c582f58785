/*
 * Sample cards for the gallery, drawn with the `Card` of the current kit: one with all its parts,
 * one with bare texts in its body, and one with texts too long for a line.
 */
import {Text} from '../basics/Text';
import {useKit} from '../../tools/gallery/kits';

export const states = () => {
  const {Card} = useKit();
  return (
    <Card>
      <Card.Header content="晨光美妆" extra="查看更多" />
      <Card.Body title="本月数据">
        <Text>212.35万</Text>
      </Card.Body>
      <Card.Footer content={<Text>15:35</Text>} extra="" />
      {false}
    </Card>
  );
};

export const plainTexts = () => {
  const {Card} = useKit();
  // The body receives three children here: two strings and a number.
  return (
    <Card>
      <Card.Body title="本月数据">拜访 {3} 次</Card.Body>
    </Card>
  );
};

export const longTexts = () => {
  const {Card} = useKit();
  return (
    <Card>
      <Card.Header content={'上海晨光美妆贸易有限公司'.repeat(3)} extra="查看更多" />
      <Card.Footer content={<Text>{'数据更新至昨日，'.repeat(5)}</Text>} extra="15:35" />
    </Card>
  );
};
