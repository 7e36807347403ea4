/*
 * Keeps a short log of changes, so that an answer from the server can be brought up to date with
 * what was told while it was under way. A request takes its place in the log when it starts and
 * hands it back with its answer; that place, not the time of arrival, decides what counts as
 * newer.
 */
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

void ServerRecords::note(const Change &change)
{
    m_latest.append(change);
    if (m_latest.size() > mostKept)
        m_latest.removeFirst();
    ++m_timesTold;
}

void ServerRecords::tell(const Change &change, bool isWish)
{
    // Logged before the signals, so that listeners already find it in toldSince().
    note(change);
    emit changed(change.id, change.values);
    if (!isWish)
        emit settled(change.id, change.values);
}

void ServerRecords::tellChange(const QVariant &id, const QJsonObject &values, bool isWish)
{
    tell({id, values, m_timesTold}, isWish);
}

qsizetype ServerRecords::startAsking()
{
    note({}); // so that no two requests begin at the same time
    return m_timesTold;
}

void ServerRecords::tellAnswer(const QVariant &id, const QJsonObject &values, qsizetype asked)
{
    tell({id, values, asked});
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
    // With 7 told by now and 5 at the start, the last two are looked at, as far as they are still
    // kept.
    const qsizetype count = std::min(m_timesTold - timesTold, m_latest.size());
    for (const Change &change : m_latest.last(count)) {
        // An answer told meanwhile but asked for at 3 is older than a request begun at 5, and is
        // left out.
        if (change.id == id && change.since >= timesTold)
            values = withChanges(values, change.values);
    }
    return values;
}
