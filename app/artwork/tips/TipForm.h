#pragma once

#include "artwork/tips/ArtworkTips.h"

/// What somebody is about to give to a work.
class TipForm : public ArtworkTips {
    Q_OBJECT
    QML_ELEMENT

    /// One of the amounts to choose from, or 0 when another one is typed.
    Q_PROPERTY(int preset READ preset WRITE choosePreset NOTIFY changed)
    Q_PROPERTY(QString typedAmount READ typedAmount WRITE typeAmount NOTIFY changed)
    Q_PROPERTY(QString message MEMBER m_message NOTIFY changed)
    Q_PROPERTY(bool isAnonymous MEMBER m_isAnonymous NOTIFY changed)

    /// 0 when there is none yet.
    Q_PROPERTY(int amount READ amount NOTIFY changed)
    Q_PROPERTY(bool needsAccount READ needsAccount NOTIFY changed)
    /// The key of the text that tells why this cannot be given, or nothing.
    Q_PROPERTY(QString obstacle READ obstacle NOTIFY changed)
    Q_PROPERTY(bool canSend READ canSend NOTIFY changed)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    using ArtworkTips::ArtworkTips;

    void classBegin() override;

    int preset() const { return m_preset; }
    void choosePreset(int amount);
    QString typedAmount() const { return m_typedAmount; }
    void typeAmount(const QString &text);

    int amount() const;
    bool needsAccount() const { return m_limits.reason == "LOGIN_REQUIRED"; }
    QString obstacle() const;
    bool canSend() const { return m_limits.canTip && amount() > 0 && obstacle().isEmpty(); }

    PageAction *const sending = new PageAction(this);
    /// Lets those sign in first who need an account.
    Q_INVOKABLE void send();

signals:
    void changed();
    void sent();

private:
    void takeLimits();
    [[nodiscard]] QCoro::Task<> give(TipWish wish);

    TipInfo m_limits;
    int m_preset = 0;
    QString m_typedAmount;
    QString m_message;
    bool m_isAnonymous = false;
};
