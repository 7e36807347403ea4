#pragma once

#include "creation/CreationPage.h"

/// The way from the photo of a printed chart to a new pattern.
class ChartEntry : public CreationPage {
    Q_OBJECT
    QML_ELEMENT

    /// Whether anything here can read charts.
    Q_PROPERTY(bool hasReader READ hasReader CONSTANT)

public:
    using CreationPage::CreationPage;

    bool hasReader() const;
    /// The pattern gets this name, if there is one.
    Q_INVOKABLE void read(const QString &name);

private:
    [[nodiscard]] QCoro::Task<> takePhoto(QString name);

    PageAction *const m_taking = new PageAction(this);
};
