import { request } from '@/kernel/request';
import type { DesignPageInfo, ServiceResult } from './pageData';

export type DesignOwner = number | string;

/** A part of a page's layout; all pages of a site share those with the scope "site". */
export type PartDescriptor = { partKey: string; scope?: string };

type Namespace = { namespace?: DesignOwner | null };
type PagesRequest = Namespace & { host?: string; owner?: DesignOwner; appType?: string };

const headersOf = ({ namespace }: Namespace) => ({
  'with-wrapper': '1',
  ...(namespace ? { 'design-site-namespace': String(namespace) } : {}),
});

export async function getDesignPages({ namespace, ...data }: PagesRequest) {
  const pages = await request<Partial<DesignPageInfo>[] | null>('/api/design/page/list', {
    data,
    headers: headersOf({ namespace }),
    quiet: true,
  });
  return (pages ?? []).filter((page): page is DesignPageInfo => Boolean(page.path));
}

type DataRequest = PagesRequest & {
  /** With its query. */
  path: string;
  /** 0 shows the draft. */
  release?: 0 | 1;
  parts: PartDescriptor[];
};

export type DesignAnswer = {
  /** Of each part the list of its nodes, as a JSON text. */
  designData?: Record<string, string>;
  serviceData?: Record<string, ServiceResult>;
  page?: { title?: string; name?: string; description?: string } | null;
};

export async function getDesignData({
  namespace,
  parts,
  release = 1,
  ...data
}: DataRequest): Promise<DesignAnswer> {
  if (!parts.length) return {};
  const answer = await request<DesignAnswer | null>('/api/design/page/design-data', {
    data: { ...data, release, parts: JSON.stringify(parts) },
    headers: headersOf({ namespace }),
    quiet: true,
  });
  return answer ?? {};
}
