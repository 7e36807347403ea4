#pragma once

#include "core/failure/Failure.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <QPointer>

class Layers;

/// Blocks the program with a loading animation for as long as it lives.
class LoadingOverlay : public QObject {
    Q_OBJECT

public:
    /// One who may give up is offered to after a while. Whoever waits must then leave everything as it was.
    enum User { MustWait, MayGiveUp };

    explicit LoadingOverlay(Layers &layers, User user = MustWait, const QString &textKey = {});
    ~LoadingOverlay() override { dismiss(); }

    void dismiss();
    bool isGivenUp() const { return m_isGivenUp; }

    /// Ends what was waited for, in vain now. Not at once, because the overlay goes with the wait.
    template <class Receiver, class Function> void onceGivenUp(Receiver *receiver, Function end)
    {
        connect(this, &LoadingOverlay::givenUp, receiver, end, Qt::QueuedConnection);
    }

    /// Waits for a task. Answers with nothing, and without a failure, once the user has given up.
    template <class Result> [[nodiscard]] QCoro::Task<std::optional<Result>> waitFor(QCoro::Task<Result> task)
    {
        try {
            const Result result = co_await task;
            co_return m_isGivenUp ? std::nullopt : std::optional(result);
        } catch (const Failure &) {
            if (m_isGivenUp)
                co_return std::nullopt;
            throw;
        }
    }

signals:
    /// The user no longer waits, and the program is free again.
    void givenUp();

private:
    Q_SLOT void giveUp();

    QPointer<QObject> m_view;
    bool m_isGivenUp = false;
};
