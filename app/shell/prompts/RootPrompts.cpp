/*
 * Runs a loop of prompts whenever the sign-in state changes: first the expired session, then an
 * update, then announcements. Each prompt answers whether it had something to ask. After a yes the
 * loop starts again from the first, and it ends once all three have nothing. One flag keeps a
 * second loop from starting beside it, two others keep the update and the announcements from
 * coming back.
 */
#include "RootPrompts.h"

#include "api/address/SiteAddresses.h"
#include "components/layers/Confirmation.h"
#include "core/tasks/RunAlone.h"
#include "shell/start/Application.h"

#include <QPointer>
#include <QScopeGuard>

static const QString dismissedVersion = "dismissed_version_code";
static const QString dismissedAnnouncements = "dismissed_announcement_ids";

RootPrompts::RootPrompts(Application &application)
    : m_application(application)
{
    connect(&application.auth, &AuthNotifier::changed, this, [this] { runAlone(promptAll()); });
}

QCoro::Task<> RootPrompts::promptAll()
{
    // A change during a prompt needs no loop of its own, as the running one reads the state again
    // after the answer.
    if (m_isPrompting)
        co_return;
    m_isPrompting = true;
    const QPointer self(this);
    // Resets the flag however the coroutine ends, unless the object that holds it is gone.
    const auto ended = qScopeGuard([self] {
        if (self)
            self->m_isPrompting = false;
    });
    // After each one the next may be due, or the first again. One that outlives us says that it told: then no other is
    // asked.
    while (self && m_application.layers.host()
           && (co_await askToSignInAgain() || co_await offerUpdate() || co_await showAnnouncements())) { }
}

QCoro::Task<bool> RootPrompts::askToSignInAgain()
{
    if (!m_application.auth.state().sessionExpired)
        co_return false;
    const QPointer self(this);
    const LanguageController &language = m_application.language;
    const QString message = language.translate("authExpiredMessage");
    const bool isWanted = co_await confirm(m_application.layers, "authExpiredTitle", message, "reLogin");
    if (!self)
        co_return true;
    if (isWanted) {
        co_await m_application.auth.logoutForNow();
        // Pages of the account have given way to the sign-in page already. Any other stays below it, with its work.
        if (self && !m_application.router.location().startsWith("/login"))
            co_await m_application.loginPrompt.openSignIn(LoginPrompt::GuestsToo);
    } else {
        // Without this the loop would find the session expired still and ask the same again at
        // once. The flag also holds back the redirects in routeRedirect.
        m_application.auth.change([](AuthState &state) { state.sessionExpired = false; });
    }
    co_return true;
}

QCoro::Task<bool> RootPrompts::offerUpdate()
{
    std::optional<AppVersionInfo> version = m_application.auth.state().versionInfo;
    if (m_hasOfferedUpdate || !version || !version->needUpdate)
        co_return false;
    Preferences &preferences = m_application.preferences;
    // With 12 dismissed, version 12 stays silent and 13 is offered. With nothing stored the
    // comparison is with 0. A forced update is offered regardless.
    if (!version->forceUpdateRequired && version->versionCode <= preferences.number(dismissedVersion).value_or(0))
        co_return false;
    // Set before the dialog opens, as the loop comes here again after the answer.
    m_hasOfferedUpdate = true;
    if (version->downloadUrl && !isProtected(QUrl(*version->downloadUrl)))
        version->downloadUrl.reset(); // the website has it, too
    const QPointer self(this);
    const QVariantMap properties{{"version", QVariant::fromValue(*version)}};
    const QVariant answer = co_await m_application.layers.ask("Tessellane.Shell/UpdateDialog", properties);
    // Any other answer stores nothing, so the next run may offer this version again.
    if (self && answer == "later")
        preferences.store(dismissedVersion, version->versionCode);
    co_return true;
}

QCoro::Task<bool> RootPrompts::showAnnouncements()
{
    if (m_hasShownAnnouncements)
        co_return false;
    Preferences &preferences = m_application.preferences;
    QStringList dismissed = preferences.texts(dismissedAnnouncements);
    QList<Announcement> news = m_application.auth.state().announcements;
    news.removeIf([&](const Announcement &item) { return dismissed.contains(QString::number(item.id)); });
    // The flag is still unset here, so announcements that arrive later in this run can be shown.
    if (news.isEmpty())
        co_return false;
    // The highest priority comes first, and equal ones keep the order in which they came.
    std::ranges::stable_sort(news, std::greater(), &Announcement::priority);

    m_hasShownAnnouncements = true;
    const QPointer self(this);
    const QVariantMap properties{{"announcements", FieldForm<QList<Announcement>>::show(news)}};
    const QVariant answer = co_await m_application.layers.ask("Tessellane.Shell/AnnouncementDialog", properties);
    if (!self)
        co_return true;
    if (answer == "read") {
        // The new ids join those stored before. None is added twice, as the dismissed ones were
        // filtered out above.
        for (const Announcement &item : news)
            dismissed += QString::number(item.id);
        preferences.store(dismissedAnnouncements, dismissed);
    } else if (answer == "all") {
        // Opening the full list dismisses nothing, so the same items can appear in the next run.
        m_application.router.push("announcements");
    }
    co_return true;
}
