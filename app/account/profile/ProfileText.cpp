#include "ProfileText.h"

#include "account/profile/SavedUser.h"
#include "api/account/AccountApi.h"
#include "api/session/AuthNotifier.h"

QString ProfileText::presentText() const
{
    const UserProfile user = shared<AuthNotifier>().state().user.value_or(UserProfile());
    return m_field == "nickname" ? user.nickname : user.signature.value_or(QString());
}

void ProfileText::begin() { type(m_field, presentText()); }

void ProfileText::submit()
{
    const QString wanted = trimmed(m_field);
    if (!isFine({{m_field, m_field == "nickname" && wanted.isEmpty() ? "authNicknameRequired" : ""}}))
        return;
    if (wanted == presentText()) { // it may change only so often
        emit succeeded();
        return;
    }
    sending->run(
        [=, this] {
            return showSavedUser(shared<AuthNotifier>(), shared<AccountApi>().updateProfile({{m_field, wanted}}));
        },
        [this] {
            tell("profileUpdateSuccess");
            emit succeeded();
        });
}
