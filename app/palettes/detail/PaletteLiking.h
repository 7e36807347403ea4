/*
 * Offers the like button of a palette its action, whose state the page can watch while turn runs
 * the request.
 */
#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/pages/PageObject.h"

class PaletteLiking : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *liking MEMBER liking CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const liking = new PageAction(this);
    /// Likes a palette, or no longer.
    Q_INVOKABLE void turn(const SharedPalette &palette);

private:
    // Taken by value, as the coroutine outlasts the caller's reference.
    [[nodiscard]] QCoro::Task<> like(SharedPalette palette);
};
