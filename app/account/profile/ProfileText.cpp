/*
 * Edits one text of the profile as a form with a single value. setField() chooses the text and
 * loads its present state, faultOf() checks by the rules of that field, and send() saves under its
 * name.
 */
#include "ProfileText.h"

#include "account/profile/SavedUser.h"
#include "api/account/AccountApi.h"
#include "api/session/AuthNotifier.h"

ProfileText::ProfileText(QObject *parent)
    : Form({FormValue{.name = "text",
                      .rule = [this](const QString &typed) { return faultOf(typed); },
                      .refusals = {"apiNicknameLimitExceeded"}}},
           parent)
{
}

QString ProfileText::faultOf(const QString &typed) const
{
    // A signature may be empty, but a nickname of spaces alone is refused.
    return m_field == "nickname" && typed.trimmed().isEmpty() ? "authNicknameRequired" : "";
}

void ProfileText::setField(const QString &field)
{
    m_field = field;
    const UserProfile user = shared<AuthNotifier>().state().user.value_or(UserProfile());
    beginOwn(QVariantMap{{"text", field == "nickname" ? user.nickname : user.signature.value_or(QString())}});
}

QCoro::Task<QVariant> ProfileText::send()
{
    // The false makes thanks() empty, so the user is not told of a change.
    if (!isChanged()) // it may change only so often
        co_return false;
    co_await showSavedUser(shared<AuthNotifier>(), shared<AccountApi>().updateProfile({{m_field, text("text")}}));
    co_return true;
}
