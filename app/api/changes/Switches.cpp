/*
 * Turns marks such as likes on or off, although for many of them the same POST flips whatever the
 * server has. The new state is shown at once as a wish, then settled by the answer or taken back.
 * When the present mark is in doubt, the server is asked first where that is possible, and a turn
 * that went the wrong way is sent again.
 */
#include "Switches.h"

#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "api/session/Session.h"
#include "core/json/JsonText.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>
#include <QScopeGuard>

Switches::Switches(HttpClient &client, const Session &session, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_session(session)
{
}

QCoro::Task<Switches::State> Switches::send(Switch subject, bool isWanted)
{
    // Those with isDeleted have a request for each direction; the others use the same POST for
    // both.
    const bool isDeleted = subject.isDeleted && !isWanted;
    const QJsonObject answer = co_await (isDeleted ? m_client.deleteApi(subject.path, subject.body)
                                                   : m_client.postApi(subject.path, subject.body));
    co_return State{valueIn<Mark>(answer, subject.answerKey, isWanted),
                    valueIn<std::optional<qint64>>(answer, subject.countKey)};
}

/// The state once the reader has set the mark, or not.
static Switches::State with(Switches::State state, bool isSet)
{
    // An unknown mark counts as not set: 10 becomes 11 when it is set. Taking a set one back makes
    // 10 into 9, and 0 stays 0.
    if (state.count)
        state.count = std::max<qint64>(0, *state.count - bool(state.mark)) + isSet;
    state.mark = isSet;
    return state;
}

QCoro::Task<Switches::State> Switches::bring(Switch subject, State shown, bool isKnown)
{
    const QPointer self(this);
    const bool isWanted = !shown.mark;
    if (!isKnown && subject.ask) {
        const std::optional<State> present = co_await subject.ask();
        // If it is as wished already, sending would undo it. Without a present state to go by, all
        // stays as shown.
        if (!self || !present || (present->mark.isKnown() && bool(present->mark) == isWanted))
            co_return present.value_or(with(shown, !isWanted));
        shown = *present;
    }
    State answer = co_await send(subject, isWanted);
    if (self && bool(answer.mark) != isWanted) { // it was as wished already, which only this could tell
        if (!shown.mark.isKnown())
            shown.mark = isWanted; // so the reader was among those who are counted
        answer = co_await send(subject, isWanted);
    }
    // Without a sent count it is worked out: 10 that included the reader already stay 10, as 10 -
    // 1 + 1.
    co_return answer.count ? answer : with(shown, bool(answer.mark));
}

QCoro::Task<bool> Switches::turn(Switch subject, State shown, Tell tell)
{
    const bool isWanted = !shown.mark;
    const QString name = subject.path.path + ' ' + writeJson(subject.body);
    // A second press while the first is under way sends nothing.
    if (m_turning.contains(name))
        co_return !isWanted;
    m_turning.insert(name);
    const QPointer self(this);
    const auto ended = qScopeGuard([&] {
        if (self)
            m_turning.remove(name);
    });
    // Taken before admit(), during which the reader may sign in.
    const int session = m_session.number();
    const bool mayGoOn = !admit || co_await admit(subject.reasonKey, subject.isForGuests);
    if (!mayGoOn || !self)
        co_return !isWanted;

    // Whoever signs in only now may have set it before.
    const bool isSameReader = session == m_session.number();
    const bool isKnown = subject.isDeleted || (shown.mark.isKnown() && isSameReader && !m_unknown.contains(name));
    tell(with(shown, isWanted), true);
    // C++ allows no co_await inside a handler, so the failure is kept and dealt with after it.
    std::exception_ptr failure;
    bool isLost = false;
    try {
        const State now = co_await bring(subject, shown, isKnown);
        if (self) {
            m_unknown.remove(name);
            tell(now, false);
        }
        co_return bool(now.mark);
    } catch (const ApiException &error) {
        failure = std::current_exception();
        isLost = isAnswerLost(error);
    } catch (...) {
        failure = std::current_exception();
    }
    if (!self)
        std::rethrow_exception(failure);

    State now = with(shown, !isWanted);
    // The state told below looks certain, so the doubt is remembered here and makes the next turn
    // ask.
    if (isLost || !isKnown)
        m_unknown.insert(name);
    if (isLost && subject.ask) {
        try {
            const std::optional<State> present = co_await subject.ask();
            if (self && present && present->mark.isKnown()) {
                now = *present;
                m_unknown.remove(name);
            }
        } catch (const Failure &) { // the next turn asks again
        }
    }
    if (self)
        tell(now, false);
    // After a lost answer the server may show that the turn worked; then there is nothing to
    // throw.
    if (bool(now.mark) != isWanted)
        std::rethrow_exception(failure);
    co_return isWanted;
}

void Switches::press(QCoro::Task<bool> turning)
{
    // Takes all it needs as parameters, which live in the coroutine; captures would die with the
    // lambda.
    const auto run = [](QPointer<Switches> self, QCoro::Task<bool> turning) -> QCoro::Task<> {
        try {
            co_await turning;
        } catch (const Failure &failure) {
            if (self)
                emit self->failed(failure.textKey());
        }
    };
    runAlone(run(this, std::move(turning)));
}
