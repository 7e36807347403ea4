#include "SignUpForm.h"

#include "api/account/AccountCreator.h"
#include "api/configuration/ConfigService.h"

void SignUpForm::componentComplete()
{
    LoadedValue *config = shared<ConfigService>().publicConfig();
    if (!config->failure().isEmpty())
        config->refresh();
    connect(config, &LoadedValue::changed, this, &SignUpForm::emailWanted);
    connect(this, &SignUpForm::changed, this, &SignUpForm::learnFromRefusal);
    auto &accounts = shared<AccountCreator>();
    if (!m_inviteCode.isEmpty())
        accounts.rememberInviteCode(m_inviteCode); // for those who sign up another day
    type("inviteCode", accounts.inviteCode());
}

bool SignUpForm::asksForEmail() const
{
    const QVariant config = shared<ConfigService>().publicConfig()->value();
    return m_isEmailWanted.value_or(config.value<PublicConfig>().registerEmailVerify);
}

void SignUpForm::learnFromRefusal()
{
    const bool isWanted = failure() == "apiEmailVerifyRequired";
    if (!isWanted && failure() != "apiRegisterEmailVerifyOff")
        return;
    if (std::exchange(m_isEmailWanted, isWanted) != isWanted)
        emit emailWanted();
}

QString SignUpForm::usernameFault() const
{
    const qsizetype length = trimmed("username").size();
    return length == 0 ? "authUsernameHint" : length < 6 ? "authUsernameMin" : length > 20 ? "authUsernameMax" : "";
}

void SignUpForm::submit()
{
    const bool withEmail = asksForEmail();
    const QString password = text("password");
    if (!isFine({{"username", usernameFault()},
                 {"nickname", trimmed("nickname").isEmpty() ? "authNicknameRequired" : ""},
                 {"email", withEmail ? emailFault(text("email")) : ""},
                 {"code", withEmail && trimmed("code").isEmpty() ? "authVerifyCodeRequired" : ""},
                 {"password", passwordFault(password)},
                 {"repeatedPassword", repeatedPasswordFault(text("repeatedPassword"), password)}}))
        return;
    const Registration typed{.username = text("username"),
                             .password = password,
                             .nickname = text("nickname"),
                             .email = withEmail ? text("email") : QString(),
                             .verifyCode = withEmail ? text("code") : QString(),
                             .inviteCode = text("inviteCode"),
                             .deviceId = {}};
    sending->run([=, this] { return shared<AccountCreator>().create(typed); },
                 [this](bool isSignedIn) { endSignIn(isSignedIn); });
}

QCoro::Task<> SignUpForm::sendCode(QString email) const { return shared<AccountApi>().sendRegisterCode(email); }
