#pragma once

#include <QObject>
#include <QPromise>

/// Waits for what a page answers when it closes. One that goes with the whole program answers false.
class PageAnswer : public QObject {
    Q_OBJECT

public:
    PageAnswer() { m_promise.start(); }
    ~PageAnswer() override { give(false); } // whoever waits for a future without a result reads one all the same

    QFuture<bool> future() const { return m_promise.future(); }

    /// Only the first time counts.
    Q_INVOKABLE void give(bool answer)
    {
        m_promise.addResult(answer);
        m_promise.finish();
    }

private:
    QPromise<bool> m_promise;
};
