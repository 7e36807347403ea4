#pragma once

#include "api/people/UserSummary.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class AuthNotifier;
class Layers;
class People;
class Router;

/// Follows and blocks people for the user, wherever they are named. He is asked before he blocks somebody.
class PeopleActions : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(PeopleActions)

public:
    PeopleActions(People &people, AuthNotifier &auth, Layers &layers, Router &router);

    /// Follows whom he does not follow yet, and the other way round, if wanted after a question.
    Q_INVOKABLE void toggleFollow(const UserSummary &person, bool asksToUnfollow = false);
    /// Blocks whom he wants to see nothing of, or no longer.
    Q_INVOKABLE void toggleBlock(const UserSummary &person);
    /// Opens his homepage.
    Q_INVOKABLE void visit(const UserSummary &person);

private:
    using Action = QCoro::Task<> (PeopleActions::*)(UserSummary);
    /// Tells why it does not work.
    [[nodiscard]] QCoro::Task<> tryFor(UserSummary person, Action action);
    [[nodiscard]] QCoro::Task<> openHomepage(UserSummary person);
    [[nodiscard]] QCoro::Task<> follow(UserSummary person);
    [[nodiscard]] QCoro::Task<> unfollowIfSure(UserSummary person);
    [[nodiscard]] QCoro::Task<> block(UserSummary person);

    People &m_people;
    AuthNotifier &m_auth;
    Layers &m_layers;
    Router &m_router;
};
