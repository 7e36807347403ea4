#include "MyPatternList.h"

#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"

void MyPatternList::classBegin()
{
    PageObject::classBegin();
    connect(&shared<DocumentLibrary>(), &DocumentLibrary::changed, this, [this] {
        m_isUpToDate = false;
        runAlone(m_patterns.load());
    });
}

void MyPatternList::setKeyword(const QString &keyword)
{
    const QString wanted = keyword.trimmed();
    if (std::exchange(m_keyword, wanted) == wanted)
        return;
    emit keywordChanged();
    runAlone(m_patterns.load());
}

QCoro::Task<QList<DocumentSummary>> MyPatternList::load()
{
    if (!m_isUpToDate) {
        const QPointer self(this);
        const QList<DocumentSummary> all = co_await shared<DocumentLibrary>().summaries();
        if (!self)
            co_return {};
        m_all = all;
        m_isUpToDate = true;
    }
    const LanguageController &language = shared<LanguageController>();
    QList<DocumentSummary> found = m_all;
    found.removeIf([&](const DocumentSummary &document) {
        return !language.patternName(document.name).contains(m_keyword, Qt::CaseInsensitive);
    });
    co_return m_limit > 0 ? found.first(std::min<qsizetype>(m_limit, found.size())) : found;
}
