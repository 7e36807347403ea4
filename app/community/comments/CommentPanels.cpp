#include "CommentPanels.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"
#include "community/comments/CommentThreads.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

CommentPanels::CommentPanels(const AuthNotifier &auth, Layers &layers, const LanguageController &language,
                             LoginPrompt &loginPrompt, Router &router)
    : m_auth(auth)
    , m_layers(layers)
    , m_language(language)
    , m_loginPrompt(loginPrompt)
    , m_router(router)
{
}

bool CommentPanels::mayOpen() const
{
    const bool isOpen = areCommentsOpen(m_auth.state());
    if (!isOpen)
        m_layers.showToast(m_language.translate("commentEntryDisabled"));
    return isOpen;
}

void CommentPanels::open(const QVariantMap &target, qint64 count, const QVariantMap &options)
{
    if (!mayOpen() || !m_layers.host())
        return;
    // What has been loaded and opened outlives the view, also while that goes.
    const std::shared_ptr<CommentThreads> threads(new CommentThreads, std::mem_fn(&QObject::deleteLater));
    QJSEngine::setObjectOwnership(threads.get(), QJSEngine::CppOwnership);
    QQmlEngine::setContextForObject(threads.get(), qmlEngine(m_layers.host())->rootContext());
    threads->classBegin();
    threads->lookFor(options["wantedId"].toLongLong());
    threads->letAnswer(options["answeredId"].toLongLong());
    threads->setTarget(target);
    threads->setProperty("count", count);
    QVariantMap properties{{"threads", QVariant::fromValue(threads.get())}};
    if (options.contains("title"))
        properties["heading"] = options["title"];
    runAlone(show("Tessellane.Community/CommentPanel", properties, threads));
}

void CommentPanels::write(const QVariantMap &target, qint64 count)
{
    if (mayOpen())
        runAlone(showField({{"target", target}, {"count", count}}));
}

QCoro::Task<bool> CommentPanels::signIn()
{
    return m_loginPrompt.loginPrompt(m_language.translate("commentLoginRequired"));
}

QCoro::Task<> CommentPanels::showField(QVariantMap properties)
{
    const QPointer self(this);
    if (co_await signIn() && self)
        co_await show("Tessellane.Community/CommentSheet", properties, {});
}

QCoro::Task<> CommentPanels::show(QString view, QVariantMap properties, std::shared_ptr<CommentThreads> threads)
{
    const QPointer self(this);
    const auto place = [this] { return std::pair(m_router.pages()->topId(), m_router.location()); };
    const auto below = place();
    do {
        const QVariantMap way = (co_await m_layers.ask(view, properties)).toMap();
        if (!self || way.isEmpty())
            break;
        if (way.contains("position"))
            properties["position"] = way["position"];
        if (way.contains("publicId"))
            co_await m_router.ask("userHome", {{"publicId", way["publicId"]}});
        else
            co_await signIn();
    } while (self && place() == below);
}
