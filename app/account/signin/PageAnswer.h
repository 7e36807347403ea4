#pragma once

#include <QObject>
#include <QPromise>

/// Waits for what a page answers when it closes. Without an answer the future ends empty.
class PageAnswer : public QObject {
    Q_OBJECT

public:
    PageAnswer() { m_promise.start(); }

    QFuture<bool> future() const { return m_promise.future(); }

    Q_INVOKABLE void give(bool answer)
    {
        m_promise.addResult(answer);
        m_promise.finish();
    }

private:
    QPromise<bool> m_promise;
};
