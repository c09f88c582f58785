import {userInstance} from '@library/common/session';
import {render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {expect, it} from 'vitest';
import {store} from '../store';
import {AuthDetailActions} from '../store/authDetail';
import {CustomerButtons} from './CustomerButtons';

const staff = {employeeType: 0, hasRight: true};

it.each([
  ['a clue of his own', {...staff, status: 1}, '联系客户置为商机'],
  ["a colleague's clue", {...staff, status: 2}, '联系客户置为商机'],
  ['his opportunity', {...staff, status: 3}, '联系客户查看客户'],
  ["a colleague's opportunity", {...staff, status: 4}, '联系客户'],
  ['a clue without the right to convert it', {...staff, status: 1, hasRight: false}, '联系客户'],
  ["a partner's clue", {...staff, status: 1, employeeType: 1}, '联系客户'],
])('offers for %s what can be done with it', (_what, {employeeType, hasRight, status}, buttons) => {
  userInstance.setInfo({employeeId: 1000011, employeeType}, false);
  store.dispatch(AuthDetailActions.receiveAuthDetail(hasRight));
  const doNothing = () => {};
  const {container} = render(
    <Provider store={store}>
      <CustomerButtons
        clue={{clueId: 8001, clueBelongingStatus: status}}
        showContactActionSheet={doNothing}
        showBusinessPrompt={doNothing}
        navigateToOpportunityDetail={doNothing}
      />
    </Provider>,
  );
  expect(container.textContent).toBe(buttons);
});
