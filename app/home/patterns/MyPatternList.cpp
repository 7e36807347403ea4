#include "MyPatternList.h"

#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"

void MyPatternList::classBegin()
{
    PersonalObject::classBegin();
    m_patterns.follow(shared<DocumentLibrary>());
}

void MyPatternList::setKeyword(const QString &keyword)
{
    const QString wanted = keyword.trimmed();
    if (std::exchange(m_keyword, wanted) == wanted)
        return;
    emit keywordChanged();
    runAlone(m_patterns.load());
}

QCoro::Task<QList<DocumentSummary>> MyPatternList::load(int most)
{
    const QString unnamed = shared<LanguageController>().patternName({});
    return shared<DocumentLibrary>().read(latestDocuments, m_limit > 0 ? m_limit : most, m_keyword, unnamed);
}
