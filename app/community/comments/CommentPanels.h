#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class AuthNotifier;
class CommentThreads;
class LanguageController;
class Layers;
class LoginPrompt;
class Router;

/// Opens the comments of a target above the page that shows it. When something in them leads to another page, they make
/// room for it, and are there again when the user comes back.
class CommentPanels : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CommentPanels)

public:
    CommentPanels(const AuthNotifier &auth, Layers &layers, const LanguageController &language,
                  LoginPrompt &loginPrompt, Router &router);

    /// Takes a {kind, id} and how many comments there are. Options: title, wantedId for a comment whose answers shall
    /// open, and answeredId for one that the user is going to answer.
    Q_INVOKABLE void open(const QVariantMap &target, qint64 count, const QVariantMap &options = {});
    /// Only the field to write in, for those who have an account.
    Q_INVOKABLE void write(const QVariantMap &target, qint64 count);

private:
    /// Tells those who may not that they may not.
    bool mayOpen() const;
    [[nodiscard]] QCoro::Task<bool> signIn();
    [[nodiscard]] QCoro::Task<> showField(QVariantMap properties);
    [[nodiscard]] QCoro::Task<> show(QString view, QVariantMap properties, std::shared_ptr<CommentThreads> threads);

    const AuthNotifier &m_auth;
    Layers &m_layers;
    const LanguageController &m_language;
    LoginPrompt &m_loginPrompt;
    Router &m_router;
};
