#pragma once

#include "creation/CreationPage.h"

#include <QSize>

/// What the user chooses for a new canvas.
class NewCanvas : public CreationPage {
    Q_OBJECT
    QML_ELEMENT

    /// In cells. Starts as that of the last new canvas.
    Q_PROPERTY(QSize size MEMBER m_size NOTIFY sizeChanged)
    /// The id of the folder that it belongs in, or empty.
    Q_PROPERTY(QString folder MEMBER m_folder)
    /// Those of its beads: all that the user works with, as far as a document can hold them.
    Q_PROPERTY(QVariantList colors READ colors NOTIFY colorsChanged)
    Q_PROPERTY(PageAction *choosingColors MEMBER choosingColors CONSTANT)

public:
    enum Limit { SmallestSide = 8, LargestSide = 512 };
    Q_ENUM(Limit)

    using CreationPage::CreationPage;

    void classBegin() override;

    QVariantList colors() const;

    PageAction *const choosingColors = new PageAction(this);
    Q_INVOKABLE void chooseColorSystem();

    /// Opens it in the editor. Without a name it gets one.
    Q_INVOKABLE void create(const QString &name);

signals:
    void sizeChanged();
    void colorsChanged();

private:
    void takeColors();
    void tellOfLeftOutColors() const;

    QSize m_size;
    QString m_folder;
    QList<PixelColor> m_colors;
};
