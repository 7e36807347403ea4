#include "ConsoleAccess.h"

#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"

void ConsoleAccess::classBegin()
{
    PageObject::classBegin();
    AuthNotifier &auth = shared<AuthNotifier>();
    connect(&auth, &AuthNotifier::changed, this, &ConsoleAccess::follow);
    connect(&shared<HttpClient>(), &HttpClient::forbidden, this,
            [this, &auth] { m_asking->run([&auth] { return auth.refreshBootstrap(); }); });
    follow();
}

bool ConsoleAccess::isOpen() const { return !m_owner.isEmpty() && shared<AuthNotifier>().isMe(m_owner); }

void ConsoleAccess::follow()
{
    const std::optional<UserProfile> &user = shared<AuthNotifier>().state().user;
    const QString owner = !user ? m_owner : user->role == UserRole::admin ? user->userUuid : QString();
    if (std::exchange(m_owner, owner) != owner)
        emit ownerChanged();
    emit changed();
}
