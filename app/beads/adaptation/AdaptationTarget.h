#pragma once

#include "patterns/colors/PixelColor.h"

class InventoryController;
class LanguageController;

/// The colours of a brand, or of the set of it that the user works with.
struct AdaptationTarget {
    QString brandKey;
    QString name;
    std::optional<int> setSize;
    /// None when the brand cannot be loaded or has none.
    QList<PixelColor> colors;

    /// Says what they are.
    QString text(const LanguageController &language) const;
};

/// Of the brand that the user works with, or of another one.
AdaptationTarget adaptationTarget(InventoryController &inventory, const QString &brandKey = {});
