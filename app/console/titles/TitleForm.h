#pragma once

#include "components/forms/Form.h"
#include "console/titles/AdminTitle.h"

/// A new title, or changes of one.
class TitleForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    /// The one that is changed, if any.
    Q_PROPERTY(QVariant title MEMBER m_title)

public:
    explicit TitleForm(QObject *parent = nullptr);
    void componentComplete() override;

protected:
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &hasChanged) const override
    {
        return hasChanged.toBool() ? "commonActionSuccess" : "";
    }

private:
    [[nodiscard]] QCoro::Task<> create(QJsonObject values);
    [[nodiscard]] QCoro::Task<> update(QJsonObject values);

    QVariant m_title;
};
