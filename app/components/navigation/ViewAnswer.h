#pragma once

#include <QPromise>
#include <QVariant>

/// What a page hands to whoever waits for it. One that goes with the whole program answers nothing.
class ViewAnswer {
public:
    ViewAnswer() { m_promise.start(); }
    ~ViewAnswer() { give({}); } // whoever waits for a future without a result reads one all the same
    Q_DISABLE_COPY_MOVE(ViewAnswer)

    QFuture<QVariant> future() const { return m_promise.future(); }

    /// Only the first time counts.
    void give(const QVariant &answer)
    {
        m_promise.addResult(answer);
        m_promise.finish();
    }

private:
    QPromise<QVariant> m_promise;
};
