/*
 * Shows which fields of the sign-up form must be right and turns them into a Registration. The
 * e-mail address and its code are checked and sent only while asksForEmail() holds, which follows
 * the public configuration until a refusal from the server says otherwise. The work of making the
 * account lies with the shared AccountCreator, which also keeps the invite code between visits.
 */
#include "SignUpForm.h"

#include "account/signup/AccountCreator.h"
#include "api/configuration/ConfigService.h"
#include "api/session/AuthNotifier.h"

/// A value that needs to be right only while it is wanted.
static FormValue onlyIf(const std::function<bool()> &isWanted, FormValue value)
{
    // An empty string means that nothing is wrong. The question is asked anew at each check, so
    // the same field can become wanted or unwanted while the form is open.
    value.rule = [isWanted, rule = value.rule](const QString &typed) { return isWanted() ? rule(typed) : QString(); };
    return value;
}

SignUpForm::SignUpForm(QObject *parent)
    : EmailForm({usernameValue(20), textValue("nickname", required("authNicknameRequired")),
                 onlyIf([this] { return asksForEmail(); }, emailValue()),
                 onlyIf([this] { return asksForEmail(); }, codeValue()), passwordValue(),
                 repeatedPasswordValue([this] { return typed("password"); }), textValue("inviteCode")},
                parent)
{
}

void SignUpForm::componentComplete()
{
    LoadedValue *config = shared<ConfigService>().publicConfig();
    // A configuration that failed to load earlier is asked for again, else the form would go on
    // with a default one.
    if (!config->failure().isEmpty())
        config->refresh();
    connect(config, &LoadedValue::changed, this, &SignUpForm::emailWanted);
    connect(this, &SignUpForm::changed, this, &SignUpForm::learnFromRefusal);
    auto &accounts = shared<AccountCreator>();
    if (!m_inviteCode.isEmpty())
        accounts.rememberInviteCode(m_inviteCode); // for those who sign up another day
    set("inviteCode", accounts.inviteCode());
}

bool SignUpForm::asksForEmail() const
{
    const QVariant config = shared<ConfigService>().publicConfig()->value();
    // What a refusal has taught outranks the configuration, which may be out of date.
    return m_isEmailWanted.value_or(config.value<PublicConfig>().registerEmailVerify);
}

void SignUpForm::learnFromRefusal()
{
    const bool isWanted = failure() == "apiEmailVerifyRequired";
    if (!isWanted && failure() != "apiRegisterEmailVerifyOff")
        return;
    // The first lesson differs from the empty optional, so it is announced even when it agrees
    // with the configuration.
    if (std::exchange(m_isEmailWanted, isWanted) != isWanted)
        emit emailWanted();
}

QCoro::Task<QVariant> SignUpForm::send()
{
    // Read once, so that address and code are either both sent or both left empty.
    const bool withEmail = asksForEmail();
    const Registration user{.username = typed("username"),
                            .password = typed("password"),
                            .nickname = typed("nickname"),
                            .email = withEmail ? typed("email") : QString(),
                            .verifyCode = withEmail ? typed("code") : QString(),
                            .inviteCode = typed("inviteCode"),
                            .deviceId = {}};
    return signedIn(shared<AuthNotifier>(), shared<AccountCreator>().create(user));
}

QCoro::Task<> SignUpForm::sendCode(QString email) const { return shared<AccountApi>().sendRegisterCode(email); }
