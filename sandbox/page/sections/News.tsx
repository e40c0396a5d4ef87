import { Section } from '../parts/Section';
import { steer, useOverview } from '../service';

export function News() {
  const { latestNews, surveyAnswers } = useOverview();
  return (
    <Section
      title="News and surveys"
      hint="Behind the bell on “Home”. A new item lights it the next time that tab is opened."
      action={
        <button className="quiet" onClick={() => steer('publishNews')}>
          Publish a news item
        </button>
      }
    >
      <div className="card row">
        <p>Latest: “{latestNews}”</p>
      </div>
      {surveyAnswers.map(({ owner, newsId, answers }) => (
        <div key={`${owner} ${newsId}`} className="card row">
          <p>Answered: {answers.map(({ value, values }) => String(values ?? value)).join(' · ')}</p>
        </div>
      ))}
    </Section>
  );
}
