#pragma once

#include "api/changes/Switches.h"
#include "api/changes/UpdateRecord.h"

#include <QJsonObject>
#include <QObject>
#include <QQmlEngine>

/// The object with other values where there are any.
QJsonObject withChanges(QJsonObject object, const QJsonObject &changes);

/// All records of one kind that the server keeps, such as works or albums. Whoever changes one does it here, and every
/// list, card and page hears of it: nobody else sends a change, or keeps marks of his own.
class ServerRecords : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using QObject::QObject;

    /// How often a change has been told so far.
    qsizetype timesTold() const { return m_timesTold; }
    /// What was told of a record after so many times. An answer that was asked for before may lack it.
    QJsonObject toldSince(qsizetype timesTold, const QVariant &id) const;
    /// What a moderator has decided about one of them, which the console sends.
    void tellDecision(const QVariant &id, const QJsonObject &values) { tellChange(id, values); }

signals:
    /// Some fields have these values now, under the names that the server gives them.
    void changed(const QVariant &id, const QJsonObject &values);
    /// Like changed(), but not for what is only wished yet: for those who would lose something if it failed.
    void settled(const QVariant &id, const QJsonObject &values);
    void removed(const QVariant &id);
    /// Whoever is signed in has one more.
    void added();

protected:
    void tellChange(const QVariant &id, const QJsonObject &values, bool isWish = false);
    /// Comes before a request whose answer is told to everybody, and returns what tellAnswer() wants to know.
    qsizetype startAsking();
    /// Several answers may be under way. What an older one tells is nothing new for those that were asked for later.
    void tellAnswer(const QVariant &id, const QJsonObject &values, qsizetype asked);
    /// Tells how a mark of the record stands, and how many people have set it.
    Switches::Tell tellMark(QVariant id, QString mark, QString count = {});

private:
    struct Change {
        QVariant id{};
        QJsonObject values{};
        /// How many had been told when it was like this.
        qsizetype since = 0;
    };
    void note(const Change &change);
    void tell(const Change &change, bool isWish = false);

    /// The latest ones: no answer takes so long that it needs more.
    QList<Change> m_latest;
    qsizetype m_timesTold = 0;
};
