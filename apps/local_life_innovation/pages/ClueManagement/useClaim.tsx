import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {call, listOf, surely, tellFailure} from '@library/shared/http';
import {collectOperation} from '@library/shared/localLife';
import {useWorkToast} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Dialog, Text, Toast} from 'vantel';
import {askOpinion} from '../../askOpinion';
import {type Lead, operations} from './api';
import {noFilter, queryOf} from './loadLeads';
import {seas} from './seas';

const isConfirmed = (name: string) =>
  new Promise<boolean>(resolve => {
    Dialog.confirm({
      showTitle: false,
      content: (
        <Text style={styles.question}>
          确定要认领线索<Text style={styles.name}>{`“${name}”`}</Text>吗
        </Text>
      ),
      onOk: () => resolve(true),
      onDisappear: () => resolve(false),
    });
  });

/** Whether the lead is among those that the user has claimed last. */
async function isClaimed(lead: Id): Promise<boolean> {
  const newestFirst = {...noFilter, sort: seas.private.newestFirst};
  const query = queryOf(seas.private, newestFirst, {pageNumber: 1, pageSize: 30}, undefined);
  const {items} = (await call(operations.privateSea, query)) ?? {};
  return listOf<Lead>(items).some(({leadId}) => String(leadId) === String(lead));
}

/** Claims a lead for the user, after a question. */
export function useClaim() {
  const during = useWorkToast();
  const claimOnce = surely((lead: Id) => call(operations.claim, {leadIds: [lead]}), isClaimed);
  const [claim] = useOneAtATime(async ({leadId, poiName}: Lead) => {
    if (!(await isConfirmed(poiName ?? ''))) return undefined;
    try {
      await during('线索认领中\n请耐心等待……', claimOnce(leadId));
    } catch (error) {
      return tellFailure(error);
    }
    Toast.success({content: `认领成功！\n请到${seas.private.label}查看`, duration: 1000});
    collectOperation({fromPage: seas.public.label, type: '认领'});
    askOpinion(seas.public.survey);
    return undefined;
  });
  return claim;
}

const styles = StyleSheet.create({
  question: {paddingHorizontal: 20, paddingTop: 24, paddingBottom: 16, fontSize: 15, lineHeight: 22},
  name: {fontWeight: '600'},
});
