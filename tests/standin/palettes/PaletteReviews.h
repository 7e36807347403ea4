#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/palettes/Palettes.h"
#include "standin/reviews/Review.h"

namespace standin {

/// How moderators look at shared palettes, take them down and recommend them.
class PaletteReviews {
public:
    PaletteReviews(Administrators &administrators, Palettes &palettes, Notifications &notifications);

private:
    void answerLists(Administrators &administrators);
    void answerChanges(Administrators &administrators);
    QJsonObject recordFor(QJsonObject summary, const Palettes::Palette &palette) const;

    Palettes &m_palettes;
    Notifications &m_notifications;
};

} // namespace standin
