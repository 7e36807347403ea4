#include "MotifBrowser.h"

#include "api/telemetry/TaskEventReporter.h"

void MotifBrowser::componentComplete() { shared<TaskEventReporter>().reportTaskEvent("beginner_open_material"); }

void MotifBrowser::search(const QString &text)
{
    if (text.trimmed() == m_text)
        return;
    m_text = text.trimmed();
    takePatterns({});
    m_subjects.startOver();
}

void MotifBrowser::takePatterns(const QList<MotifAsset> &patterns)
{
    m_found = patterns;
    m_patterns.startOver();
    emit found();
}

QCoro::Task<ListPage<MotifSubject>> MotifBrowser::find(int page, int pageSize)
{
    auto &atlas = shared<MotifAtlasService>();
    if (m_text.isEmpty())
        co_return co_await atlas.fetchSubjectPage(page, pageSize);
    const QPointer self(this);
    const QString text = m_text;
    const MotifSearchResult result = co_await atlas.searchMotifs(text);
    if (self && text == m_text && result.subjects.isEmpty())
        takePatterns(result.assets);
    co_return {result.subjects, int(result.subjects.size())};
}
