#include "CommentDrafts.h"

#include "api/ApiObjects.h"

CommentDrafts::CommentDrafts(ApiObjects &api, ComponentObjects &components)
    : m_api(api)
    , m_components(components)
{
    connect(&api.auth, &AuthNotifier::changed, this, [this, account = QString()]() mutable {
        const AuthState &state = m_api.auth.state();
        const QString before = std::exchange(account, state.isRegisteredUser() ? state.user->userUuid : QString());
        if (before.isEmpty() || before == account)
            return;
        for (const auto &[target, draft] : m_drafts)
            draft->clear();
    });
}

CommentDraft *CommentDrafts::of(const QVariantMap &target)
{
    const auto key = readRecord<CommentTarget>(QJsonObject::fromVariantMap(target));
    CommentDraft *&draft = m_drafts[key];
    if (!draft)
        draft = new CommentDraft(key, m_api, m_components, this);
    return draft;
}
