#pragma once

#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <QPointer>
#include <QQmlEngine>
#include <functional>

class PageObject;

/// Something that a page does when it is asked to, such as sending a form: once at a time, shown as running, and never
/// failing unseen. See PageObject.
class PageAction : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

    Q_PROPERTY(bool running READ isRunning NOTIFY changed)
    /// For which of many it runs now: `loading: history.fetching.subjects.includes(job.jobId)`.
    Q_PROPERTY(QVariantList subjects READ subjects NOTIFY changed)
    /// The key of the text that tells why it failed; empty once it starts again.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)

public:
    enum FailureShown {
        ByToast, ///< even when the page has closed meanwhile
        ByPage,
    };
    explicit PageAction(PageObject *page, FailureShown failureShown = ByToast);
    /// The toast says first what did not work. That text has a place for the "reason".
    PageAction(PageObject *page, QString whatFailedKey);

    bool isRunning() const { return !m_subjects.isEmpty(); }
    const QVariantList &subjects() const { return m_subjects; }
    const QString &failure() const { return m_failure; }

    /// Calls the work, which returns a task, unless it is still running. Its result goes to the next function, which is
    /// called only while the page is there. Work with several waits has to check that itself.
    template <class Work, class Next = std::nullptr_t> void run(Work work, Next next = {})
    {
        runFor({}, std::move(work), std::move(next));
    }
    /// Runs work for one of many, such as a row of a list: once at a time for each.
    template <class Work, class Next = std::nullptr_t> void runFor(const QVariant &subject, Work work, Next next = {})
    {
        if (Ending ended = begin(subject))
            attempt(std::move(work), std::move(next), std::move(ended));
    }
    /// Runs every work at once, also while an earlier one is under way: no wish of the user gets lost.
    template <class Work, class Next = std::nullptr_t> void runEach(Work work, Next next = {})
    {
        runFor(++m_wishes, std::move(work), std::move(next));
    }
    /// Runs work once the user has said yes to a question. Until then nothing runs.
    template <class Work, class Next = std::nullptr_t> void runIf(QCoro::Task<bool> question, Work work, Next next = {})
    {
        runAlone(runAfter(std::move(question), std::move(work), std::move(next)));
    }

signals:
    void changed();

private:
    using Ending = std::function<void(const std::exception_ptr &failure)>;

    /// Answers what to call at the end, or nothing while it runs already.
    Ending begin(const QVariant &subject);

    template <class Work, class Next> QCoro::Task<> attempt(Work work, Next next, Ending ended)
    {
        const QPointer self(this);
        std::exception_ptr failure;
        try {
            if constexpr (std::is_null_pointer_v<Next>) {
                co_await work();
            } else if constexpr (std::is_invocable_v<Next>) {
                co_await work();
                if (self)
                    next();
            } else {
                auto result = co_await work();
                if (self)
                    next(std::move(result));
            }
        } catch (...) {
            failure = std::current_exception();
        }
        ended(failure);
    }

    template <class Work, class Next> QCoro::Task<> runAfter(QCoro::Task<bool> question, Work work, Next next)
    {
        const QPointer self(this);
        const bool isWanted = co_await question;
        if (self && isWanted)
            run(std::move(work), std::move(next));
    }

    PageObject &m_page;
    const FailureShown m_failureShown;
    const QString m_whatFailedKey;
    QVariantList m_subjects;
    int m_wishes = 0;
    QString m_failure;
};
