#pragma once

#include "community/comments/CommentDraft.h"
#include "core/sharing/SharedObjects.h"

/// What the user is writing, one comment for each target. Whoever signs out takes it along: nobody shall post another's
/// words.
class CommentDrafts : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CommentDrafts)

public:
    CommentDrafts(ApiObjects &api, ComponentObjects &components);

    Q_INVOKABLE CommentDraft *of(const QVariantMap &target);

private:
    ApiObjects &m_api;
    ComponentObjects &m_components;
    std::map<CommentTarget, CommentDraft *> m_drafts;
};
