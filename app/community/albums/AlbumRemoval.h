/*
 * Offers QML a removal with its question, the action that shows its progress, and a signal for
 * what the page does afterwards.
 */
#pragma once

#include "api/albums/AlbumSummary.h"
#include "components/pages/PageObject.h"

/// Deletes albums after asking. Their works stay.
class AlbumRemoval : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const removing = new PageAction(this);
    Q_INVOKABLE void remove(const AlbumSummary &album);

signals:
    void removed();
};
