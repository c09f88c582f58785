import {FormSection} from '@library/shared/ui';
import {Field} from '@library/shared/forms';
import {ImageGrid} from '@library/shared/upload';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {storeAttachment, storeLicense} from '../../report/pictures';
import type {AttachmentProps} from './sections';

const fields = [
  {name: 'biz_license', title: '营业执照', max: 1, upload: storeLicense},
  {name: 'attachments', title: '附件', max: 20, upload: storeAttachment},
] as const;

/** The pictures that are sent with the report. */
export function ReportAttachmentFields({form, uploads}: AttachmentProps) {
  const looks = useTheme(fieldLooks);
  return fields.map(({name, title, max, upload}) => (
    <FormSection key={name} title={title}>
      <View style={looks.field}>
        <Field form={form} name={name}>
          {({value, onChange}) => (
            <ImageGrid
              canEnlarge
              max={max}
              picker={{cropperChooseText: '选择', cropperCancelText: '取消'}}
              value={value}
              upload={upload}
              onChange={images => onChange(images.length > 0 ? images : undefined)}
              // Not its name, either: the form's draft is what outlasts the app.
              onUploads={uploads.events(name).onUploads}
            />
          )}
        </Field>
        <Text style={looks.hint}>图片大小不超过20M，最多上传{max}张</Text>
      </View>
    </FormSection>
  ));
}

const fieldLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {gap: theme.padding_sm, paddingVertical: theme.padding_md},
    hint: {
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
      color: theme.color_text_placeholder,
    },
  });
