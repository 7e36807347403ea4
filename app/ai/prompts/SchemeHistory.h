#pragma once

#include "ai/prompts/PromptHistory.h"
#include "components/pages/PageObject.h"

/// Shows what the user has asked the AI for, and the schemes that came of it.
class SchemeHistory : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Each a PromptHistoryEntry, the latest first.
    Q_PROPERTY(QVariant entries READ entries NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QVariant entries() const;

    Q_INVOKABLE void remove(const QString &id) { shared<PromptHistory>().remove(id); }
    /// Returns the entry with the scheme that the user takes now.
    Q_INVOKABLE PromptHistoryEntry select(PromptHistoryEntry entry, int index);

signals:
    void changed();
};
