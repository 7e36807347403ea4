#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class AuthNotifier;
class Layers;
class LoginPrompt;

/// Opens the comments of a target above the page that shows it.
class CommentPanels : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CommentPanels)

public:
    CommentPanels(const AuthNotifier &auth, Layers &layers, LoginPrompt &loginPrompt);

    /// Takes a {kind, id} and how many comments there are. Options: wantedId for a comment whose answers shall open, and
    /// answeredId for one that the user is going to answer.
    Q_INVOKABLE void open(const QVariantMap &target, qint64 count, const QVariantMap &options = {});
    /// Only the field to write in, for those who have an account.
    Q_INVOKABLE void write(const QVariantMap &target, qint64 count);

private:
    /// Tells those who may not that they may not.
    bool mayOpen() const;
    [[nodiscard]] QCoro::Task<> showField(QVariantMap properties);

    const AuthNotifier &m_auth;
    Layers &m_layers;
    LoginPrompt &m_loginPrompt;
};
