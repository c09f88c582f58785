import {expect, it, vi} from 'vitest';
import {Alert} from './alert';
import {closeDialogsOfUser} from './systemDialog';

it('takes one answer to a question of the system', () => {
  const answer = vi.fn();
  Alert.alert('标题', '内容', [{text: '取消'}, {text: '好', onPress: answer}]);
  const button = [...document.querySelectorAll('button')].find(({textContent}) => textContent === '好');
  button?.click();
  button?.click();
  expect(answer).toHaveBeenCalledOnce();
  expect(document.querySelector('dialog')).toBeNull();
});

it('takes a question away unanswered when the session of its user ends', () => {
  const [answer, dismissed] = [vi.fn(), vi.fn()];
  Alert.alert('标题', '内容', [{text: '好', onPress: answer}], {onDismiss: dismissed});
  closeDialogsOfUser();
  expect(document.querySelector('dialog')).toBeNull();
  expect([answer.mock.calls.length, dismissed.mock.calls.length]).toEqual([0, 1]);
});
