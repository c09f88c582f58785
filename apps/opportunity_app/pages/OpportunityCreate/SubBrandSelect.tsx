import {SearchSheet} from '@library/shared/pickers';
import {FormRow} from '@library/shared/ui';
import {useState} from 'react';
import {useCommonContext} from '../../context';
import {getEnumLabel} from '../../enums';
import {LABEL_WIDTH} from '../../components/fields';

type SubBrandSelectProps = {visible?: boolean; value?: string; onValueChange: (brand: string) => void};

/** The customer's brand for the advertising. */
export function SubBrandSelect({visible = true, value, onValueChange}: SubBrandSelectProps) {
  const {brand: brands = []} = useCommonContext().enumMap;
  const [isOpen, setOpen] = useState(false);
  if (!visible) return null;
  return (
    <>
      <FormRow
        required
        labelWidth={LABEL_WIDTH}
        label="子品牌名称"
        content={getEnumLabel(brands, value as unknown)}
        onPress={() => setOpen(true)}
      />
      <SearchSheet
        keepContent
        isRuled
        visible={isOpen}
        title="选择品牌"
        delay={200}
        options={brands.filter(({disabled}) => !disabled)}
        value={brands.filter(brand => brand.value === value)}
        idOf={brand => brand.value}
        labelOf={brand => brand.label}
        marks={{match: 'all'}}
        emptyText="暂无数据，请更换品牌名称重试"
        onClose={() => setOpen(false)}
        onConfirm={([brand]) => brand && onValueChange(String(brand.value))}
      />
    </>
  );
}
