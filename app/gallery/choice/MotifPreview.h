#pragma once

#include "components/pages/PageObject.h"
#include "gallery/atlas/MotifAsset.h"

#include <QImage>

/// Shows a pattern of the gallery in the beads that it will have.
class MotifPreview : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(MotifAsset asset MEMBER m_asset)
    /// See MotifChoice. Without one, these are the beads of the user.
    Q_PROPERTY(QString canvasBrand MEMBER m_canvasBrand)
    /// Null until it is there, with one pixel for each cell.
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY changed)
    /// How many kinds of beads it needs.
    Q_PROPERTY(int colorCount MEMBER m_colorCount NOTIFY changed)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const loading = new PageAction(this, PageAction::ByPage);

    void componentComplete() override { load(); }
    Q_INVOKABLE void load();

signals:
    void changed();

private:
    MotifAsset m_asset;
    QString m_canvasBrand;
    QImage m_picture;
    int m_colorCount = 0;
};
