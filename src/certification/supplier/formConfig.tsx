/*
 * Describes the fields of the certification form for each business model, as data that FormItems
 * draws. Small constants and builders make up the shared fields, a table assigns them to the
 * models, and fieldsOf picks the list for the current model. The names are the keys of the form's
 * values, so they must match those that are sent.
 */
import { UploadImg } from '@/components/upload/UploadImg';
import { type ManagementModel, ManagementModelEnum } from '@/domain/supplier/managementModels';
import { businessLicenseSample } from '../pictures';
import { EmptyPicture, type Passed } from './CertificatePicture';
import { accept, uploadMarked } from './certificatePictures';
import type { FormItem } from './FormItems';

const { BRAND, DISTRIBUTOR, AGENT, SPECIAL, WHOLESALE, PERSONAL } = ManagementModelEnum;

/**
 * Repeats in words the limit of 20 that the pickers are given, so change both together.
 */
const SIZE_HINT = '(图片不得超过20M)';

/**
 * The companyName entered here is also what a brand certificate is checked with in
 * CertificatePicture.
 */
const company: FormItem[] = [
  {
    type: 'Input',
    name: 'companyName',
    label: '公司名称',
    required: true,
    placeholder: '请输入公司名称',
  },
  {
    type: 'Input',
    name: 'tin',
    label: '社会统一信用代码',
    required: true,
    placeholder: '请输入社会统一信用代码',
  },
];

/**
 * The name decides under which key the picture is stored. Type '3' has it read together with the
 * company's name.
 */
const certificate = (label: string, name = 'brandCertificateUrl'): FormItem => ({
  type: 'SingleImageUpload',
  name,
  label,
  required: true,
  lablelInfoTxt: SIZE_HINT,
  ocrType: '3',
});

/**
 * The name is just the React key here, as the two sides store their pictures under their own
 * names.
 */
const identityCard: FormItem = {
  type: 'IDUpload',
  name: 'identificationFrontUrl',
  label: '身份证',
  required: true,
  lablelInfoTxt: SIZE_HINT,
};

/**
 * Not required, and its pictures are marked and stored but not read. The name stands twice because
 * the wrapper doesn't pass it on to the node.
 */
const attachments: FormItem = {
  type: 'WrapInput',
  name: 'attachmentUrl',
  label: '附件',
  lablelInfoTxt: '(可上传经营许可证/质量管理认证书等图片不得超过20M)',
  node: (
    <UploadImg
      name="attachmentUrl"
      total={5}
      limit={20}
      accept={accept}
      noMainIcon
      noTakePhotoButton={false}
      uploadMethod={async ([file]) => (file ? { url: await uploadMarked(file) } : undefined)}
    />
  ),
};

const licence = (onRecognised: (passed: Passed) => unknown): FormItem => ({
  type: 'SingleImageUpload',
  name: 'businessLicenseUrl',
  label: '营业执照',
  required: true,
  lablelInfoTxt: SIZE_HINT,
  ocrType: '1',
  onChange: onRecognised,
  customUploadBackground: (
    <EmptyPicture
      picture={businessLicenseSample}
      width={211.5}
      height={115.5}
      text="上传营业执照"
    />
  ),
});

/** The fields of each business model besides the licence. */
const papers: Record<ManagementModel, readonly FormItem[]> = {
  [ManagementModelEnum.OTHER]: [],
  [BRAND]: [...company, certificate('品牌注册证')],
  [DISTRIBUTOR]: [...company, certificate('品牌经销证书')],
  [AGENT]: [...company, certificate('品牌代理证书')],
  [SPECIAL]: [...company, certificate('品牌专供渠道/专供款授权书', 'authCertificateUrl')],
  [WHOLESALE]: company,
  [PERSONAL]: [identityCard],
};

/** The fields of a business model. The company's own ones show once its licence has been read. */
export function fieldsOf(
  model: ManagementModel,
  isLicenceRead: boolean,
  onRecognised: (passed: Passed) => unknown,
): readonly FormItem[] {
  // A person has no licence to be read, so isLicenceRead plays no part for this model.
  if (model === PERSONAL) return [identityCard, attachments];
  // For BRAND this gives two fields before the licence is read, the licence and the attachments,
  // and five after it, with company name, tin and certificate in between.
  return [licence(onRecognised), ...(isLicenceRead ? papers[model] : []), attachments];
}
