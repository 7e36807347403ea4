#pragma once

#include "components/pages/PageObject.h"

#include <QCoro/QCoroTask>

/// The folder in which the dialogs for saving start. The user sets it, and so does every file that he saves.
class ExportFolder : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// As the system writes it; empty without one.
    Q_PROPERTY(QString path READ path NOTIFY changed)
    Q_PROPERTY(QString name READ name NOTIFY changed)

public:
    using PageObject::PageObject;

    QString path() const;
    QString name() const;

    void componentComplete() override { refresh(); }
    /// Looks again which one it is.
    Q_INVOKABLE void refresh();
    Q_INVOKABLE void choose();
    Q_INVOKABLE void clear();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> read();
    /// Answers whether the user has taken one.
    [[nodiscard]] QCoro::Task<bool> ask();
    void show(const QString &path);

    QString m_path;
    PageAction m_choosing{this};
};
