#pragma once

#include "components/pages/PageObject.h"

struct SyncRunResult;

/// What the banner above the works says, and what it does when it is pressed.
class SyncNews : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Nothing when both sides agree.
    Q_PROPERTY(QString text READ text NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;
    QString text() const;

    /// Shows the differences, and exchanges them if the user wants it.
    Q_INVOKABLE void reviewAndSync();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> review();
    /// Takes what the user has answered to the review.
    [[nodiscard]] QCoro::Task<> exchange(QString answer);
    void tellResult(const SyncRunResult &result) const;
};
