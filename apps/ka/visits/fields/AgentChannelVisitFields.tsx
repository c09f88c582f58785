import appEventBus from '@library/core/eventBus';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {VISIT_SCENARIO, VISIT_SCENARIO_CONFIG, type VisitScenario} from '../model';
import {VisitRow} from '../VisitRow';
import {asker, type FieldsProps, firstPick} from './fields';
import {ObjectNameField} from './ObjectNameField';

const {STOCK_AGENT, POTENTIAL_AGENT} = VISIT_SCENARIO;

/** The visited agent: a known one, a possible new one, or one whom the user accompanies on a visit. */
export function AgentChannelVisitFields(props: FieldsProps) {
  const {value, onValueChange, isEdit, isDetail} = props;
  const {sign_in_scenario = STOCK_AGENT, obj_name} = value;
  const isLocked = isEdit || isDetail;
  const pickAgent = () =>
    appEventBus.appNavigate({
      appKey: 'opportunity_app',
      routeName: 'CustomerList',
      params: {
        ...asker,
        isAgent: true,
        onSelect: firstPick(props)(({customerId, customerName}) => ({
          customer_id: customerId,
          obj_name: customerName,
        })),
      },
    });
  const choose = (scenario: VisitScenario) => {
    if (scenario === sign_in_scenario) return;
    onValueChange({sign_in_scenario: scenario, customer_id: undefined, obj_name: undefined});
  };
  return (
    <>
      <VisitRow
        required
        label="拜访场景"
        content={<Scenarios chosen={sign_in_scenario} isLocked={isLocked} onChosen={choose} />}
      />
      {sign_in_scenario === STOCK_AGENT ? (
        <VisitRow
          required
          label="拜访对象"
          placeholder="请选择代理商"
          content={obj_name}
          disabled={isLocked}
          onPress={pickAgent}
        />
      ) : (
        <ObjectNameField
          {...props}
          placeholder={sign_in_scenario === POTENTIAL_AGENT ? '请输入潜在代理商名称' : '请输入随访代理商 ID'}
        />
      )}
    </>
  );
}

type ScenariosProps = {
  chosen: VisitScenario;
  isLocked: boolean;
  onChosen: (scenario: VisitScenario) => void;
};

function Scenarios({chosen, isLocked, onChosen}: ScenariosProps) {
  const looks = useTheme(scenarioLooks);
  return (
    <View style={looks.choices}>
      {VISIT_SCENARIO_CONFIG.map(({value, text}) => {
        const isChosen = value === chosen;
        return (
          <Pressable
            key={value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={isLocked}
            style={looks.choice}
            onPress={() => onChosen(value)}
          >
            <Icon
              name={isChosen ? 'check-filled' : 'loading-finished'}
              size={16}
              color={isChosen ? looks.brand.color : looks.free.color}
            />
            <Text style={[looks.text, isLocked && looks.locked]}>{text}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const scenarioLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    choices: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 8},
    choice: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xs},
    text: {
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
    locked: {color: theme.color_text_placeholder},
  }),
  brand: {color: theme.color_brand_primary},
  free: {color: theme.grey_5},
});
