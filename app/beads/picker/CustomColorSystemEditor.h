#pragma once

#include "beads/picker/CustomColorRows.h"
#include "beads/systems/BeadColorSystem.h"
#include "components/pages/PageObject.h"

/// A colour system that the user makes or changes. Nothing is stored before he saves it.
class CustomColorSystemEditor : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString name MEMBER m_name NOTIFY changed)
    Q_PROPERTY(CustomColorRows *rows READ rows CONSTANT)

    Q_PROPERTY(PageAction *importing MEMBER importing CONSTANT)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    using PageObject::PageObject;

    CustomColorRows *rows() { return &m_rows; }

    /// Takes the user's system with this id, or a new one. From now on the page closes only when its work is saved or
    /// the user gives it up.
    Q_INVOKABLE void begin(const QString &systemId);

    /// Adds colours to which the user gives the codes.
    Q_INVOKABLE void addQuickSlots(int count);
    Q_INVOKABLE void importText(const QString &text);

    PageAction *const importing = new PageAction(this);
    Q_INVOKABLE void importFile();

    PageAction *const saving = new PageAction(this);
    Q_INVOKABLE void save();

    PageAction *const removing = new PageAction(this);
    /// Deletes the stored system.
    Q_INVOKABLE void remove();

signals:
    void changed();
    void saved();
    void removed();

private:
    /// What the user would lose.
    using Work = std::pair<QString, QList<PixelColor>>;

    Work work() const { return {m_name.trimmed(), m_rows.all()}; }
    /// Answers how many there was room for.
    qsizetype addColors(const QList<PixelColor> &colors);
    void addImported(const QList<PixelColor> &colors);
    CustomColorSystem edited() const;

    CustomColorSystem m_system;
    QString m_name;
    CustomColorRows m_rows;
    Work m_savedWork;
};
