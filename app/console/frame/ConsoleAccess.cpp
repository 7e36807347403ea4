/*
 * Ties the console to the administrator who is signed in, and checks this again at each change
 * that AuthNotifier reports. A refused request has the bootstrap refreshed.
 */
#include "ConsoleAccess.h"

#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"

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
    // With nobody signed in the owner stays, an administrator takes over, and any other role
    // leaves it empty.
    const QString owner = !user ? m_owner : user->role == UserRole::admin ? user->userUuid : QString();
    if (owner != m_owner) {
        // isOpen() still goes by the old m_owner here, so this must come before the assignment.
        if (owner.isEmpty() && isOpen())
            tell("adminNoLonger"); // or the page would close without a word
        if (!m_owner.isEmpty())
            shared<Layers>().closeAll(); // what he has opened is not for the next one
        m_owner = owner;
        emit ownerChanged();
    }
    emit changed();
}
