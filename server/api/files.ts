import type { LicenceField } from '@/components/upload/uploadImage';
import { type Call, only, Refusal, type Routes } from '../call';
import { childrenOf } from '../data/regions';
import { keepNewest } from '../state/ids';

export const fileRoutes: Routes = {
  'GET /api/user/web/address/{id}/children': ({ params }) => childrenOf(Number(params.id)),

  /** Answers with an object of file names and URLs, in the order sent and without the usual envelope. */
  'POST /api/user/files/upload': async (call) => {
    const urls = new Map(await keepFiles(call));
    const pairs = [...urls].map((pair) => pair.map((text) => JSON.stringify(text)).join(':'));
    return new Response(`{${pairs.join(',')}}`, { headers: { 'content-type': 'text/plain' } });
  },

  /** Saves pictures of a supplier's goods, but answers only with the URL of the first. */
  'POST /api/item/upload/image': async (call) => {
    const [[, url] = []] = await keepFiles(call);
    return { url };
  },

  'GET /pictures/uploads/{name}': ({ params, state }) => {
    const upload = state.uploads.get(params.name ?? '');
    if (!upload) throw new Refusal('图片不存在', 404);
    return new Response(upload.bytes, { headers: { 'content-type': upload.type } });
  },

  'GET /api/user/web/buyer/sign-up/recognition_business_license': only(
    'buyer',
    ({ query }): LicenceField[] => {
      if (!query.imageUrl) throw new Refusal('请上传营业执照');
      return [
        { key: '社会信用代码', value: '92110105MA01A2B3X4' },
        { key: '单位名称', value: '北京惠民便利店' },
        { key: '法人', value: '林婉清' },
        { key: '类型', value: '个体工商户' },
        { key: '地址', value: '北京市朝阳区幸福路 18 号一层' },
        { key: '成立日期', value: '2019 年 04 月 12 日' },
        { key: '有效期', value: '长期' },
      ];
    },
  ),
};

/** Saves the files that were sent; returns the name and URL of each. */
async function keepFiles({ body, state, origin }: Call): Promise<[name: string, url: string][]> {
  const files: (File | string)[] = typeof body?.getAll === 'function' ? body.getAll('file') : [];
  if (!files.length) throw new Refusal('文件不能为空', 400);
  return Promise.all(
    files.map(async (file) => {
      if (typeof file === 'string') throw new Refusal('文件不能为空', 400);
      // A random name, as files can be identity cards: nobody should find them by guessing.
      const name = `${crypto.randomUUID()}${/\.\w+$/.exec(file.name)?.[0] ?? ''}`;
      const type = /^image\/(?!svg)/.test(file.type) ? file.type : 'application/octet-stream';
      keepNewest(state.uploads, name, { type, bytes: new Uint8Array(await file.arrayBuffer()) });
      return [file.name, `${origin}/pictures/uploads/${name}`];
    }),
  );
}
