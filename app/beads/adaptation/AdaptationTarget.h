#pragma once

#include "patterns/colors/PixelColor.h"

class InventoryController;
class LanguageController;

/// The colours of the brand and set that the user works with.
struct AdaptationTarget {
    QString brandKey;
    QString name;
    std::optional<int> setSize;
    /// None when the brand cannot be loaded or has none.
    QList<PixelColor> colors;

    /// Says what they are.
    QString text(const LanguageController &language) const;
};

AdaptationTarget adaptationTarget(InventoryController &inventory);
