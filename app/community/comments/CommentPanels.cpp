/*
 * Opens the comment panel or the writing sheet if the session's state allows comments. The panel
 * needs no sign-in here, while the sheet waits for the login prompt first.
 */
#include "CommentPanels.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

CommentPanels::CommentPanels(const AuthNotifier &auth, Layers &layers, LoginPrompt &loginPrompt)
    : m_auth(auth)
    , m_layers(layers)
    , m_loginPrompt(loginPrompt)
{
}

// Also tells the user when it refuses, so callers just stop.
bool CommentPanels::mayOpen() const
{
    const bool isOpen = areCommentsOpen(m_auth.state());
    if (!isOpen)
        m_layers.tell("commentEntryDisabled");
    return isOpen;
}

void CommentPanels::open(const QVariantMap &target, qint64 count, const QVariantMap &options)
{
    QVariantMap properties{{"target", target}, {"count", count}};
    // Options win over the two values above, since insert() replaces what a key already has.
    properties.insert(options);
    if (mayOpen())
        m_layers.open("Tessellane.Community/CommentPanel", properties);
}

void CommentPanels::write(const QVariantMap &target, qint64 count)
{
    if (mayOpen())
        runAlone(showField({{"target", target}, {"count", count}}));
}

QCoro::Task<> CommentPanels::showField(QVariantMap properties)
{
    const QPointer self(this);
    const bool mayWrite = co_await m_loginPrompt.loginPrompt(m_layers.language().translate("commentLoginRequired"));
    // The prompt may outlast this object, so self is looked at before m_layers is used.
    if (mayWrite && self)
        m_layers.open("Tessellane.Community/CommentSheet", properties);
}
