#include "ServerRecords.h"

static constexpr qsizetype mostKept = 200;

QJsonObject withChanges(QJsonObject object, const QJsonObject &changes)
{
    for (auto change = changes.begin(); change != changes.end(); ++change) {
        if (!change.value().isNull())
            object[change.key()] = change.value();
    }
    return object;
}

void ServerRecords::tellChange(const QVariant &id, const QJsonObject &values, bool isWish)
{
    m_latest.append({id, values});
    if (m_latest.size() > mostKept)
        m_latest.removeFirst();
    ++m_timesTold;
    emit changed(id, values);
    if (!isWish)
        emit settled(id, values);
}

Switches::Tell ServerRecords::tellMark(QVariant id, QString mark, QString count)
{
    return [=, this](const Switches::State &state, bool isWish) {
        QJsonObject values{{mark, bool(state.mark)}};
        if (state.count)
            values[count] = *state.count;
        tellChange(id, values, isWish);
    };
}

QJsonObject ServerRecords::toldSince(qsizetype timesTold, const QVariant &id) const
{
    QJsonObject values;
    const qsizetype count = std::min(m_timesTold - timesTold, m_latest.size());
    for (const Change &change : m_latest.last(count)) {
        if (change.id == id)
            values = withChanges(values, change.values);
    }
    return values;
}
