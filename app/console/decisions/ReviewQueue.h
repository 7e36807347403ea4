#pragma once

#include "api/client/HttpClient.h"
#include "console/decisions/Decision.h"
#include "console/list/ConsoleList.h"
#include "core/sharing/LoadedValue.h"

class ServerRecords;

/// Entries that several moderators decide on at the same time. Right before anything is sent, the entry is looked at
/// again: nobody decides on what has changed meanwhile, or twice. Each page has a ReviewQueueOf.
class ReviewQueue : public ConsoleList {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each page has one of its own")

    /// The id of the entry and the name of the decision that is being sent, such as "12 pass". Until its answer, nobody
    /// can take another one.
    Q_PROPERTY(QString underway MEMBER m_underway NOTIFY underwayChanged)

public:
    using ConsoleList::ConsoleList;

    void classBegin() override;

    /// Those with a button at this entry.
    Q_INVOKABLE QVariantList decisionsFor(const QVariant &entry) const;
    /// The subject is what the card calls the entry, for dialogs and messages.
    Q_INVOKABLE void decide(const QVariant &entry, const QString &decision, const QString &subject);

signals:
    void underwayChanged();
    /// Another entry may lie in this row now. Whoever uses the keyboard goes on there with the same button.
    void decided(int row, const QString &decision, int focusReason);

protected:
    virtual const QList<Decision> &decisions() const = 0;
    /// Whether buttons that are no use now are there all the same, so that the others keep their places.
    virtual bool showsEveryDecision() const { return false; }
    /// Whether the present part still has an entry that has been decided on.
    virtual bool keepsDecided() const = 0;
    /// The same, where it depends on the decision.
    virtual bool keepsAfter(const Decision &) const { return keepsDecided(); }
    /// Where others hear of what has been decided, if anywhere.
    virtual ServerRecords *records() { return nullptr; }

    /// For a sheet that shows all of an entry. Asked for anew each time.
    template <class Detail>
    LoadedValue *loadDetail(QCoro::Task<Detail> (*fetch)(HttpClient &client, qint64 id), const QVariant &id)
    {
        HttpClient &client = shared<HttpClient>();
        return new LoadedValue([=, &client, id = id.toLongLong()] { return fetch(client, id); }, this);
    }

    /// How the server has an entry now.
    struct Look {
        /// Empty when it is gone.
        QJsonObject values;
        /// Nothing has changed that counts for a decision.
        bool isSame = false;
    };
    [[nodiscard]] virtual QCoro::Task<Look> lookAgain(QVariant entry) = 0;
    [[nodiscard]] virtual QCoro::Task<> sendFor(QJsonObject now, Decision decision, QVariant answer) = 0;
    /// A colleague has just decided the same. Sends what else the answer asks for, and returns the key of the text that
    /// tells so.
    [[nodiscard]] virtual QCoro::Task<QString> sendRest(QJsonObject now, Decision decision, QVariant answer);
    virtual QStringList offeredNames(const QVariant &entry) const = 0;
    virtual QJsonObject valuesOf(const QVariant &entry) const = 0;
    /// These change the row of an entry, wherever it lies now.
    virtual void show(const QJsonObject &now) = 0;
    virtual void takeOut(const QVariant &entry) = 0;

private:
    struct Result {
        enum { Done, Overtaken, Failed } kind;
        /// How the server has the entry now. Empty when it is gone.
        QJsonObject values = {};
        /// The key of the text that tells what is done, or why it failed.
        QString text = {};
        bool needsRemark = false;
    };

    [[nodiscard]] QCoro::Task<> run(QVariant entry, Decision decision);
    [[nodiscard]] QCoro::Task<QVariant> ask(QVariant entry, Decision decision, QString failure);
    [[nodiscard]] QCoro::Task<Result> attempt(QVariant entry, Decision decision, QVariant answer);
    [[nodiscard]] QCoro::Task<Result> carryOut(QVariant entry, Decision decision, QVariant answer);
    /// For what a colleague has decided on meanwhile, which may have been the same.
    [[nodiscard]] QCoro::Task<Result> joinColleague(QVariant entry, Decision decision, QVariant answer,
                                                    QJsonObject now);
    void takeOutOvertaken(const QString &id);
    void finish(const QVariant &entry, const Decision &decision, const QVariant &answer, const Result &result);
    [[nodiscard]] QCoro::Task<> learn(QVariant entry);
    void setUnderway(const QString &key);
    QString idOf(const QVariant &entry) const { return valuesOf(entry)["id"].toVariant().toString(); }
    QString keyOf(const QVariant &entry, const Decision &decision) const { return idOf(entry) + ' ' + decision.name; }
    /// For dialogs and messages, also when what its card says is endless.
    QString nameOf(const QVariant &entry) const;

    /// The id of what somebody else has decided on, and what was wanted of it. Its row tells how it stands now, and
    /// leaves with the next decision.
    std::pair<QString, QString> m_overtaken;
    QString m_underway;
    int m_focusReason = Qt::OtherFocusReason;
    QString m_subject;
    /// What was written for decisions that have not come about, by their keys.
    QHash<QString, QVariant> m_written;
};
