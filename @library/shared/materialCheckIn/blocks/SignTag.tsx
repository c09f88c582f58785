import {Tag} from 'vantel';
import {RepresentTag} from '../api';

const texts = {[RepresentTag.InShopSign]: '在店代签', [RepresentTag.OutsideShop]: '非在店代签'};

/** Marks a record that a salesperson signed for a colleague. */
export function SignTag({tag}: {tag: number | undefined}) {
  const text = texts[tag as keyof typeof texts];
  return text && <Tag>{text}</Tag>;
}
