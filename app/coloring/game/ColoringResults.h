#pragma once

#include "coloring/records/ColoringRecord.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class AuthNotifier;
class Challenges;
class ColoringRecords;

/// Tells the server how long somebody took for a picture. A result waits in the library until it is known there.
class ColoringResults : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    ColoringResults(ColoringRecords &records, Challenges &challenges, const AuthNotifier &auth);

    /// Those for a work of which whoever is signed in has still to say whether they shall be told.
    [[nodiscard]] QCoro::Task<QList<ColoringResult>> findWaiting(qint64 artworkId);
    /// Throws a Failure. After a plain refusal the result waits no longer.
    [[nodiscard]] QCoro::Task<> send(ColoringResult result);
    /// The player keeps it to himself.
    [[nodiscard]] QCoro::Task<> skip(ColoringResult result);

signals:
    /// Others wait now.
    void changed();

private:
    ColoringRecords &m_records;
    Challenges &m_challenges;
    const AuthNotifier &m_auth;
    /// The challenges whose results are on their way to the server.
    QSet<qint64> m_sent;
};
