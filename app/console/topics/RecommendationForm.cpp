/*
 * Asks for the order, status, times and remark of a recommendation and returns them as a map,
 * without a request of its own. open() notes whether the entry is new, and send() relies on that
 * to choose between all values and the changes.
 */
#include "RecommendationForm.h"

#include "console/topics/TopicRecommendation.h"

static FormValue sortValue()
{
    FormValue sort = numberValue("sort", 0, 999'999'999);
    sort.start = "100";
    return sort;
}

RecommendationForm::RecommendationForm(QObject *parent)
    : Form({sortValue(), choiceValue("status", codeOf(RecommendationStatus::enabled)), textValue("start_at"),
            textValue("end_at"), textValue("remark")},
           parent)
{
}

void RecommendationForm::open(const QVariant &entry, const QVariantMap &written)
{
    m_isNew = !entry.canConvert<TopicRecommendation>();
    if (!m_isNew) {
        const auto present = entry.value<TopicRecommendation>();
        begin({{"sort", present.sort},
               {"status", codeOf(present.status)},
               {"start_at", present.start()},
               {"end_at", present.end()},
               {"remark", present.remark}});
    }
    // Has to follow begin(), so that what was written before replaces the stored values.
    for (auto value = written.begin(); value != written.end(); ++value)
        set(value.key(), *value);
}

QCoro::Task<QVariant> RecommendationForm::send()
{
    QJsonObject values = m_isNew ? written() : changes();
    // The status goes along even when it is unchanged, as a number.
    values["status"] = value("status").toInt();
    for (const QString &name : m_isNew ? values.keys() : QStringList()) {
        if (values[name].isNull())
            values.remove(name);
    }
    co_return values.toVariantMap();
}
