#pragma once

#include "components/pages/PersonalObject.h"

/// What the AI is to draw, in the words of the user, and how these become better ones.
class AiWords : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString text MEMBER m_text NOTIFY changed)
    Q_PROPERTY(PageAction *improving MEMBER improving CONSTANT)

public:
    using PersonalObject::PersonalObject;

    PageAction *const improving = new PageAction(this);

    QString text() const { return m_text.trimmed(); }
    /// Else the user hears that they are missing, by the text with this key.
    bool areThere(const QString &missingKey);
    /// Lets the user choose among better descriptions.
    Q_INVOKABLE void improve();
    /// Takes a description from the history.
    Q_INVOKABLE void take(const QString &text);
    /// Notes in the history what the AI has understood, unless it has them already.
    void record(const QString &text, const QString &understood, QSize size);

signals:
    void changed();
    /// There are none yet.
    void wanted();
    /// The user has chosen better ones.
    void improved();

protected:
    void forgetUser() override { take({}); }

private:
    [[nodiscard]] QCoro::Task<bool> chooseBetter();

    QString m_text;
    /// A description that the history has already.
    QString m_recorded;
};
