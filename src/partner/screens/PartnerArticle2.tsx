import { ArticlePage } from '../components/ArticlePage';

/** What members of the programme agree to. */
export default function PartnerArticle2() {
  return <ArticlePage title="会员协议" articleId="87" />;
}
