import type {Id} from '@library/core/id';
import {getCurrentApp, useNav, useOpenPage, usePageNavigation} from '@library/core/navigation';
import {type ReactNode, useCallback} from 'react';
import {CLICK_BUSINESS, CLICK_CONTACT_CUSTOMER, radarEvents} from '../analytics/radarEvents';
import {useContact} from './contact/useContact';
import {type Convertible, useConversion} from './convert/useConversion';
import {CustomerButtons} from './CustomerButtons';

/** The message isn't shown, as the user can do nothing about it. */
const NO_RIGHT = '权限校验失败';

/**
 * What can be done with a customer in a list: the buttons of his row, and the sheets that the page draws for them.
 * @param source What analytics calls the list.
 */
export function useCustomerActions(source: string) {
  const openPage = useOpenPage('marketing_tools');
  const {navigateReplace} = usePageNavigation<'marketing_tools'>();
  const isLent = getCurrentApp(useNav()).routeName !== 'marketing_tools';
  const openOpportunity = useCallback(
    (opportunityId: Id) => openPage({routeName: 'OpportunityDetail', params: {opportunityId}}),
    [openPage],
  );
  const {contact, contactSheets} = useContact();
  const {showBusinessPrompt, conversionDialog} = useConversion({
    source,
    onStart: clueId => radarEvents.collectPress(source, CLICK_BUSINESS, clueId),
    correctInfo: clueId => openPage({routeName: 'CustomerInfoEdit', params: {clueId, type: 'combine'}}),
    // A page of the host that only borrows the list stays.
    openOpportunity: isLent
      ? openOpportunity
      : opportunityId => navigateReplace({routeName: 'OpportunityDetail', params: {opportunityId}}),
    isSilent: message => message === NO_RIGHT,
  });

  const showContactActionSheet = useCallback(
    ({clueId, clueChannelName, clueName, clueContactInfos}: Convertible) => {
      radarEvents.collectPress(source, CLICK_CONTACT_CUSTOMER, clueId);
      contact({
        name: clueChannelName || clueName,
        phones: clueContactInfos,
        onChosen: kind => radarEvents.collectPress(source, kind, clueId),
      });
    },
    [contact, source],
  );
  const renderActions = useCallback(
    (clue: Convertible): ReactNode => (
      <CustomerButtons
        clue={clue}
        showContactActionSheet={showContactActionSheet}
        showBusinessPrompt={showBusinessPrompt}
        navigateToOpportunityDetail={openOpportunity}
      />
    ),
    [showContactActionSheet, showBusinessPrompt, openOpportunity],
  );
  const sheets = (
    <>
      {contactSheets}
      {conversionDialog}
    </>
  );
  return {renderActions, sheets};
}
