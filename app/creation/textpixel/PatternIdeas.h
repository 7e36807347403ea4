#pragma once

#include "ai/prompts/AiPrompts.h"
#include "components/pages/PageObject.h"

/// Ideas for those who don't know yet what to make. The program has four itself, the server has more.
class PatternIdeas : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Each a PromptIdea.
    Q_PROPERTY(QVariant ideas READ ideas NOTIFY changed)
    Q_PROPERTY(PageAction *refreshing MEMBER refreshing CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;
    void componentComplete() override;

    QVariant ideas() const { return FieldForm<QList<PromptIdea>>::show(m_ideas); }

    PageAction *const refreshing = new PageAction(this);
    /// Brings others than all that were there.
    Q_INVOKABLE void refresh();

signals:
    void changed();

private:
    void show(const QList<PromptIdea> &ideas);

    QList<PromptIdea> m_ideas;
    QStringList m_shownTitles;
};
