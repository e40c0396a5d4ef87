import type { Answer } from '../rest/Api';
import { asList, withLists, type Served } from './lists';
import { listOf, type ItemAnswer, type RecordOf, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';

export type OptionValue = string | number | boolean;

export type SurveyQuestion = {
  id: string;
  /** One of `SURVEY_QUESTION_TYPES`. */
  type: string;
  question: string;
  options: { title: string; value: OptionValue; selected?: boolean }[];
  inputDefault?: string;
};

export type NewsVideo = {
  /** "youtube", or anything else for a video file. */
  type?: string;
  video_id?: string;
  url?: string;
};

/** The company that product news are about. */
export type NewsCompany = { data?: { name?: string; email?: string; alreadyConnected?: boolean } };

type SameName = {
  active?: boolean;
  /** One of `NEWS_TYPES`; others count as general news. */
  type: string;
  title: string;
  /** HTML. */
  description?: string;
  survey: SurveyQuestion[];
  video?: NewsVideo;
};

export type NotificationDocument = ServerDocument<
  Served<SameName, 'survey'> & {
    short_description?: string;
    date_publish: string;
    image_background?: Picture;
    image_logo?: Picture;
    show_inner_logo?: boolean;
    show_share_button?: boolean;
    company_id?: NewsCompany;
    brand_id?: string;
    deep_link?: string;
    show_web_button?: boolean;
    web_button_label?: string;
    web_button_type?: string;
    web_link_for_button?: string;
  }
>;

export const processNotification = ({ _id, data }: Pick<NotificationDocument, '_id' | 'data'>) => ({
  id: _id,
  active: data.active,
  type: data.type,
  title: data.title,
  description: data.description,
  survey: asList(data.survey).map((question) => withLists(question, 'options')),
  video: data.video,
  shortDescription: data.short_description,
  datePublish: data.date_publish,
  imageBackground: data.image_background,
  imageLogo: data.image_logo,
  showInnerLogo: data.show_inner_logo,
  showShareButton: data.show_share_button,
  companyId: data.company_id,
  brandId: data.brand_id,
  deepLink: data.deep_link,
  webButton: {
    show: data.show_web_button,
    label: data.web_button_label,
    type: data.web_button_type,
    link: data.web_link_for_button,
  },
});

export type NewsItem = RecordOf<typeof processNotification>;

export const normalizeNotifications = listOf(processNotification);

export const normalizeNotification = ({ success, result }: ItemAnswer<NotificationDocument>): Answer<NewsItem> => ({
  success,
  result: processNotification(result),
});
