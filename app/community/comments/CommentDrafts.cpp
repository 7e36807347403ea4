/*
 * Keeps one draft for each target, made at the first request and emptied, not deleted, when the
 * user leaves, so pointers handed out stay valid.
 */
#include "CommentDrafts.h"

#include "api/ApiObjects.h"

CommentDrafts::CommentDrafts(ApiObjects &api, ComponentObjects &components)
    : m_api(api)
    , m_components(components)
{
    connect(&api.auth, &AuthNotifier::userLeft, this, [this] {
        for (const auto &[target, draft] : m_drafts)
            draft->clear();
    });
}

CommentDraft *CommentDrafts::of(const QVariantMap &target)
{
    const auto key = readRecord<CommentTarget>(QJsonObject::fromVariantMap(target));
    // A reference into the map: assigning to it below stores the new draft.
    CommentDraft *&draft = m_drafts[key];
    if (!draft)
        draft = new CommentDraft(key, m_api, m_components, this);
    return draft;
}
