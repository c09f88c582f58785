import {TextInput} from 'vantel';
import {VisitRow} from '../VisitRow';
import type {FieldsProps} from './fields';

type ObjectNameFieldProps = Pick<FieldsProps, 'value' | 'onValueChange' | 'isEdit' | 'isDetail'> & {
  placeholder: string;
};

/** The visited person or company, as a free text. */
export const ObjectNameField = ({
  value: {obj_name},
  onValueChange,
  isEdit,
  isDetail,
  placeholder,
}: ObjectNameFieldProps) => (
  <VisitRow
    required
    label="拜访对象"
    disabled={isEdit || isDetail}
    placeholder={placeholder}
    content={
      isEdit || isDetail ? (
        obj_name
      ) : (
        <TextInput
          value={obj_name}
          maxLength={240}
          placeholder={placeholder}
          style={{flex: 1}}
          onChange={text => onValueChange({obj_name: text})}
        />
      )
    }
  />
);
