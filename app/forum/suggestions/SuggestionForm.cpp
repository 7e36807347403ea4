#include "SuggestionForm.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "api/suggestions/Suggestions.h"
#include "components/texts/LanguageController.h"

#include <QCoreApplication>

void SuggestionForm::classBegin()
{
    PageObject::classBegin();
    askBeforeLosing([this] { return isBegun() ? "suggestionLeaveHint" : ""; });
    connect(&shared<AuthNotifier>(), &AuthNotifier::accountReplaced, this, &SuggestionForm::clear);
}

void SuggestionForm::clear()
{
    m_title.clear();
    m_content.clear();
    m_contact.clear();
    m_photos->show({});
    emit changed();
}

bool SuggestionForm::isBegun() const
{
    return !m_isSent && (!(m_title + m_content + m_contact).trimmed().isEmpty() || m_photos->count() > 0);
}

void SuggestionForm::submit()
{
    const auto fits = [](const QString &text, int least, int most) {
        const qsizetype length = text.trimmed().size();
        return length >= least && length <= most;
    };
    if (!fits(m_title, 5, 30))
        tell("suggestionTitleInvalid");
    else if (!fits(m_content, 10, 1000))
        tell("suggestionContentInvalid");
    else
        sending->run([this] { return send(); },
                     [this](bool wasSent) {
                         if (!wasSent)
                             return;
                         m_isSent = true;
                         tell("suggestionSubmitSuccess");
                         emit submitted();
                     });
}

QCoro::Task<bool> SuggestionForm::send()
{
    const QPointer self(this);
    const QString reason = shared<LanguageController>().translate("loginPromptMessage");
    const bool mayGoOn = co_await shared<LoginPrompt>().loginPrompt(reason);
    if (!self || !mayGoOn)
        co_return false;
    const QList<PhotoImage> photos = co_await m_photos->send("suggestion_image");
    if (!self)
        co_return false;
    QJsonArray images;
    for (const PhotoImage &photo : photos)
        images += photo.url;
    const QString contact = m_contact.trimmed();
    co_await shared<Suggestions>().submit({{"category", m_category},
                                           {"title", m_title.trimmed()},
                                           {"content", m_content.trimmed()},
                                           {"images", images},
                                           {"contact", contact.isEmpty() ? QJsonValue() : contact},
                                           {"isAnonymous", m_isAnonymous},
                                           {"platform", "windows"},
                                           {"appVersion", QCoreApplication::applicationVersion()}});
    co_return true;
}
