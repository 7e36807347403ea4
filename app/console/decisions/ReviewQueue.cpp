/*
 * Carries a decision from the press of a button to the message about its outcome. decide() starts
 * run(), which asks for a remark where the decision has a dialog, sends through attempt() and
 * carryOut(), and hands the outcome to finish(). Failures travel as a Result, so that run() can
 * open the dialog again or tell them. m_underway blocks a second decision during sending,
 * m_written keeps remarks for another try, and m_overtaken notes a row that is to leave with the
 * next decision.
 */
#include "ReviewQueue.h"

#include "api/changes/ServerRecords.h"
#include "api/client/LostAnswer.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/press/PressGuard.h"
#include "core/tasks/Attempt.h"
#include "core/text/PlainLine.h"
#include "core/text/ShortText.h"

#include <QQuickWindow>

/// Somebody else was faster.
static bool isOvertaken(int code)
{
    // Suggestions have no codes of their own.
    return QList{400, 60306, 60307, 60308, 60405, 60406, 60408, 60409, 60411, 60509, 60510}.contains(code);
}

static bool wantsRemark(int code) { return QList{60310, 60407, 60508}.contains(code); }

/// It has a status that the decision leads to.
static bool isSettled(const Decision &decision, const QJsonObject &values)
{
    const QVariant status = values[decision.field].toVariant(); // may be a truth value
    // A missing field gives an invalid variant, whose toInt() would be 0 and could pass for a real
    // status.
    return status.isValid() && decision.statuses.contains(status.toInt());
}

void ReviewQueue::classBegin()
{
    ConsoleList::classBegin();
    connect(this, &ConsoleList::narrowed, this, [this] { m_overtaken = {}; });
}

QVariantList ReviewQueue::decisionsFor(const QVariant &entry) const
{
    const QStringList offered = offeredNames(entry);
    QVariantList shown;
    for (Decision decision : decisions()) {
        // This changes the loop's own copy; the table behind decisions() stays as it is.
        decision.isOffered = offered.contains(decision.name);
        if (decision.isOffered || showsEveryDecision())
            shown += QVariant::fromValue(decision);
    }
    return shown;
}

void ReviewQueue::decide(const QVariant &entry, const QString &name, const QString &subject)
{
    const auto decision = std::ranges::find(decisions(), name, &Decision::name);
    if (!m_underway.isEmpty() || decision == decisions().end() || !offeredNames(entry).contains(name))
        return;
    // Read before a dialog can take the focus; finish() passes the reason on with decided().
    const QQuickItem *pressed = shared<Layers>().host()->window()->activeFocusItem();
    m_focusReason = pressed ? pressed->property("focusReason").toInt() : Qt::OtherFocusReason;
    m_subject = subject;
    runAlone(run(entry, *decision));
}

// Entry and decision come by value, since the coroutine goes on after decide() has returned and
// the row may change meanwhile.
QCoro::Task<> ReviewQueue::run(QVariant entry, Decision decision)
{
    const QPointer self(this);
    const QPointer layers(&shared<Layers>());
    Result result{Result::Failed};
    QVariant answer;
    // A refusal for want of a remark opens the dialog again, with the text of the failure in it.
    // Without a dialog there is one attempt.
    do {
        if (!decision.title.isEmpty()) {
            answer = co_await ask(entry, decision, result.text);
            if (!self || !answer.isValid())
                co_return;
        }
        setUnderway(keyOf(entry, decision));
        result = co_await attempt(entry, decision, answer);
        if (self)
            setUnderway({});
    } while (self && result.needsRemark && !decision.title.isEmpty());

    if (result.kind == Result::Failed && layers) {
        tellFailure(*layers, result.text); // also when the page has closed, or it would look done
    } else if (self) {
        // Comes before finish(), so that the row reported there is counted without the old one,
        // and before m_overtaken is set anew.
        takeOutOvertaken(idOf(entry));
        finish(entry, decision, answer, result);
        if (result.kind == Result::Overtaken && !keepsAfter(decision))
            m_overtaken = {idOf(entry), decision.name};
    }
}

void ReviewQueue::takeOutOvertaken(const QString &id)
{
    // The note is cleared in any case, even if its row stays.
    const auto [overtaken, decision] = std::exchange(m_overtaken, {});
    for (int row = 0; row < entries()->rowCount(); ++row) {
        const QVariant entry = entries()->at(row);
        // The row stays if it is the one just decided on, which finish() deals with, or if the
        // noted decision is open to it again.
        if (entries()->idAt(row) == overtaken && overtaken != id && !offeredNames(entry).contains(decision))
            return takeOut(entry);
    }
}

QCoro::Task<QVariant> ReviewQueue::ask(QVariant entry, Decision decision, QString failure)
{
    const QPointer self(this);
    const QString key = keyOf(entry, decision);
    const QVariantMap values{{"decision", QVariant::fromValue(decision)},
                             {"entry", entry},
                             {"subject", nameOf(entry)},
                             {"written", m_written.value(key)},
                             {"failure", failure}};
    const QVariant answer = co_await shared<Layers>().ask(decision.dialog, values);
    if (answer.typeId() == QMetaType::Bool && !answer.toBool())
        co_return {}; // the user has pressed Cancel
    // Kept until finish() sees the decision done, so a failed try doesn't cost the text: the next
    // dialog gets it as `written`.
    if (self && answer.isValid())
        m_written[key] = answer;
    co_return answer;
}

QCoro::Task<ReviewQueue::Result> ReviewQueue::attempt(QVariant entry, Decision decision, QVariant answer)
{
    try {
        co_return co_await carryOut(entry, decision, answer);
    } catch (const ApiException &error) {
        qInfo("A decision failed: %s", error.what());
        co_return {Result::Failed, {}, error.textKey(), wantsRemark(error.code())};
    } catch (const Failure &error) {
        qInfo("A decision failed: %s", error.what());
        co_return {Result::Failed, {}, error.textKey()};
    }
}

QCoro::Task<ReviewQueue::Result> ReviewQueue::carryOut(QVariant entry, Decision decision, QVariant answer)
{
    const QPointer self(this);
    const Look look = co_await lookAgain(entry); // not before he has written: a colleague may decide meanwhile
    if (!self)
        throw Failure("The page has closed", "adminNotSent");
    if (!look.isSame)
        co_return co_await joinColleague(entry, decision, answer, look.values);
    // A catch block can't contain co_await, so the failure is kept and dealt with below.
    std::optional<ApiException> failure;
    try {
        co_await sendFor(look.values, decision, answer);
    } catch (const ApiException &error) {
        failure = error;
    }
    if (!failure) {
        QJsonObject values = look.values;
        // The answer to the request isn't read, so the first status is assumed: {3, 4} gives 3. If
        // the entry stays in the list, learn() fetches the real values.
        if (!decision.statuses.isEmpty())
            values[decision.field] = decision.statuses.first();
        co_return {Result::Done, values, decision.done};
    }
    // After a lost answer nobody knows whether the server has acted, and the codes of
    // isOvertaken() point to a colleague. Both need a second look; other failures are passed on at
    // once.
    const bool isLost = isAnswerLost(*failure);
    if (!self || !(isLost || isOvertaken(failure->code())))
        throw *failure;

    const Look after = co_await lookAgain(entry);
    // An entry that is still the same shows no effect of the request, so the failure stands.
    if (after.isSame || !self)
        throw *failure;
    if (!isLost)
        co_return co_await joinColleague(entry, decision, answer, after.values);
    // The entry has changed, but by whom is unknown. With statuses {3}, a present 3 counts as done
    // and a 2 as overtaken; an entry that is gone counts as done.
    const bool hasHappened = after.values.isEmpty() || decision.statuses.isEmpty() || isSettled(decision, after.values);
    co_return {hasHappened ? Result::Done : Result::Overtaken, after.values, decision.done};
}

QCoro::Task<ReviewQueue::Result> ReviewQueue::joinColleague(QVariant entry, Decision decision, QVariant answer,
                                                            QJsonObject now)
{
    // A remark that nobody gets must not seem to be sent.
    const bool hasRemark = answer.typeId() == QMetaType::QString && !answer.toString().trimmed().isEmpty();
    // If the entry already had such a status when it was shown, the colleague has changed
    // something else. One that is gone has no status and ends here too.
    if (hasRemark || decision.isAmbiguous || !isSettled(decision, now) || isSettled(decision, valuesOf(entry)))
        co_return {Result::Overtaken, now};
    const QString done = co_await sendRest(now, decision, answer);
    co_return {Result::Done, now, done};
}

QCoro::Task<QString> ReviewQueue::sendRest(QJsonObject, Decision decision, QVariant) { co_return decision.done; }

void ReviewQueue::finish(const QVariant &entry, const Decision &decision, const QVariant &answer, const Result &result)
{
    const bool isDone = result.kind == Result::Done;
    const bool isGone = result.values.isEmpty();
    // An overtaken entry that still exists stays, to show what has become of it; one that is done
    // stays only where keepsAfter() says so.
    const bool isKept = !isGone && (!isDone || keepsAfter(decision));
    const QString id = idOf(entry);
    // Counted before the entry is taken out. If it isn't found, the row equals the number of rows.
    int row = 0;
    while (row < entries()->rowCount() && entries()->idAt(row) != id)
        ++row;
    if (isKept)
        show(result.values);
    else
        takeOut(entry);
    if (isDone) {
        m_written.remove(keyOf(entry, decision));
        // An entry that is gone has no values to read, so the first status of the decision takes
        // their place.
        const QJsonValue status = isGone ? decision.statuses.value(0) : result.values.value(decision.field);
        // Without statuses there is none to tell, so an entry that doesn't stay is reported as
        // removed.
        if (records() && !decision.statuses.isEmpty())
            records()->tellDecision(id.toLongLong(), {{decision.field, status}});
        else if (records() && !isKept)
            emit records()->removed(id.toLongLong());
        // The leading colons choose the free function, which the member attempt() would hide.
        if (isKept)
            runAlone(::attempt(learn(entry)));
    }
    const QString name = nameOf(entry);
    // A plain text gives an empty map. The id, title and name replace keys of that name from the
    // dialog.
    QVariantMap values = answer.toMap();
    values.insert({{"id", id}, {"title", name}, {"name", name}});
    tell(isDone ? result.text : isGone ? "adminGoneMeanwhile" : "adminChangedMeanwhile", values);
    PressGuard::expectLatePress(*shared<Layers>().host()->window());
    emit decided(row, decision.name, m_focusReason);
}

QCoro::Task<> ReviewQueue::learn(QVariant entry)
{
    const QPointer self(this);
    const Look look = co_await lookAgain(entry);
    // If the entry has gone by now, its row stays as it is.
    if (self && !look.values.isEmpty())
        show(look.values);
}

void ReviewQueue::setUnderway(const QString &key)
{
    m_underway = key;
    emit underwayChanged();
}

QString ReviewQueue::nameOf(const QVariant &entry) const
{
    // The name comes from the last decide(), not from the entry. Without one, entry 12 is called
    // #12.
    constexpr int longest = 60;
    const QString name = plainLine(m_subject);
    return name.isEmpty() ? '#' + idOf(entry) : name.size() > longest ? shortText(name, longest) + "…" : name;
}
