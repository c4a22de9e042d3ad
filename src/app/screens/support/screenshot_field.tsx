/*
 * Lets the person add one image to a report and then state that it shows nothing private. It keeps
 * no state: the image and the tick both come from the form, and each change goes back through
 * onChange as a partial form. The same screenshotProblem that blocks sending is shown next to the
 * image.
 */
import ImageOutlined from '@mui/icons-material/ImageOutlined';
import Checkbox from '@mui/material/Checkbox';
import FormControlLabel from '@mui/material/FormControlLabel';
import { ComingAttachment } from '../../../core/files/attachment';
import type { FilePicker } from '../../../core/platform/platform';
import { AttachmentField, type AttachmentWords } from '../../kit/fields/attachment_field';
import { PK } from '../../theme/palette';
import { type ReportForm, screenshotProblem } from './report_form';

const SCREENSHOT: AttachmentWords = {
  photo: { label: 'Ajouter une capture (facultatif)', testId: 'report-photo' },
  file: { label: 'Choisir une image', testId: 'report-file', icon: ImageOutlined },
  remove: 'Retirer la capture',
  failed: 'Capture impossible',
};

interface ScreenshotFieldProps {
  picker: FilePicker;
  form: ReportForm;
  /**
   * Receives only the fields that change: two together when an image is chosen or removed, one
   * when the box is ticked.
   */
  onChange: (changed: Partial<ReportForm>) => void;
}

/** One image of the problem, which must show nothing private. */
export function ScreenshotField({ picker, form, onChange }: ScreenshotFieldProps) {
  // The box is left out while the image is still a ComingAttachment. Picking it has set confirmed
  // to false, so the report can't be sent until the box appears and is ticked.
  const { screenshot, confirmed } = form;
  return (
    <>
      <AttachmentField
        picker={picker}
        words={SCREENSHOT}
        attachment={screenshot}
        problem={screenshotProblem(screenshot)}
        // What was confirmed of one image says nothing of the next.
        onChange={(chosen) => onChange({ screenshot: chosen, confirmed: false })}
      />
      {screenshot && !(screenshot instanceof ComingAttachment) && (
        <FormControlLabel
          data-testid="report-confirm"
          control={<Checkbox checked={confirmed} onChange={(_, seen) => onChange({ confirmed: seen })} />}
          label="La capture ne montre ni nom, ni note, ni mot de passe ou code"
          sx={{ marginTop: 0.5, color: PK.body }}
        />
      )}
    </>
  );
}
