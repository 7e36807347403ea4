#pragma once

#include "api/people/UserSummary.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class AuthNotifier;
class LanguageController;
class Layers;
class LoginPrompt;
class People;

/// Follows and blocks people for the user, wherever they are named. He is asked before he loses something.
class PeopleActions : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(PeopleActions)

public:
    PeopleActions(People &people, AuthNotifier &auth, LoginPrompt &loginPrompt, Layers &layers,
                  const LanguageController &language);

    /// Follows whom he does not follow yet, and the other way round.
    Q_INVOKABLE void toggleFollow(const UserSummary &person);
    /// The same for those he wants to see nothing of.
    Q_INVOKABLE void toggleBlock(const UserSummary &person);

private:
    /// Tells why it does not work, and leads those to an account who need one.
    [[nodiscard]] QCoro::Task<> tryFor(UserSummary person, QCoro::Task<> (PeopleActions::*action)(UserSummary));
    [[nodiscard]] QCoro::Task<> follow(UserSummary person);
    [[nodiscard]] QCoro::Task<> block(UserSummary person);

    People &m_people;
    AuthNotifier &m_auth;
    LoginPrompt &m_loginPrompt;
    Layers &m_layers;
    const LanguageController &m_language;
};
