#pragma once

#include "artwork/tips/ArtworkTips.h"
#include "components/forms/Form.h"

/// What somebody is about to give to a work.
class TipForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(ArtworkTips *tips READ tips WRITE setTips NOTIFY changed)
    /// 0 when there is none yet.
    Q_PROPERTY(int amount READ amount NOTIFY changed)
    Q_PROPERTY(bool needsAccount READ needsAccount NOTIFY changed)
    /// The key of the text that tells why this cannot be given, or nothing.
    Q_PROPERTY(QString obstacle READ obstacle NOTIFY changed)
    Q_PROPERTY(bool canSend READ canSend NOTIFY changed)

public:
    explicit TipForm(QObject *parent = nullptr);

    ArtworkTips *tips() const { return m_tips; }
    void setTips(ArtworkTips *tips);

    int amount() const;
    bool needsAccount() const { return m_limits.reason == "LOGIN_REQUIRED"; }
    QString obstacle() const;
    bool canSend() const { return m_limits.canTip && amount() > 0 && obstacle().isEmpty(); }
    /// An amount is soon chosen again, but not the words.
    QString loss() const override { return text("message").isEmpty() ? QString() : Form::loss(); }

protected:
    /// Lets those sign in who need an account. They see only then what they can give.
    QCoro::Task<bool> askForAccount() override;
    QCoro::Task<QVariant> send() override;

private:
    void takeLimits();
    /// Shows the tip again of which nobody knows whether it was paid.
    void recall();

    ArtworkTips *m_tips = nullptr;
    TipInfo m_limits;
    std::optional<TipWish> m_recalled;
};
