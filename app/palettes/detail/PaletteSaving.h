#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/pages/PageObject.h"

/// Copies a shared palette into the colour systems of the user.
class PaletteSaving : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const saving = new PageAction(this);
    /// With the name that the user gives it.
    Q_INVOKABLE void save(const SharedPalette &palette, const QString &name);
    /// Saves one of which he has only the number. It keeps its name.
    Q_INVOKABLE void importById(qint64 id);

signals:
    void imported();

private:
    [[nodiscard]] QCoro::Task<QString> fetchAndKeep(qint64 id);
};
