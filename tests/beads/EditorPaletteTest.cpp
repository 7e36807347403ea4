/*
 * Checks which colours the editor offers for a document: its own first, in their order, then the
 * rest of the brand as long as the document keeps to that brand. The brand comes from the
 * inventory or, where none is active, from the document.
 */
#include "beads/palette/EditorPalette.h"

#include "beads/TestBrands.h"
#include "beads/inventory/InventoryState.h"
#include "beads/systems/ColorSystems.h"
#include "core/settings/Preferences.h"
#include "store/database/Database.h"

#include <gtest/gtest.h>

TEST(EditorPalette, AddsTheOtherColorsOfTheBrandToADocumentThatKeepsToIt)
{
    const QTemporaryDir profile;
    Preferences preferences(profile.filePath("preferences.ini"));
    Database database(profile.path());
    const CustomColorSystems own(database, preferences);
    const TestBrands brands;
    const ColorSystems systems(own, brands.folder());

    // The hex value is in lower case to show that case does not matter in the comparison with the
    // brand.
    const QList<PixelColor> some = {{"B1", "#00ff00"}};
    const QList<PixelColor> all = {{"C1", "#0000FF"}, {"B1", "#00FF00"}, {"A1", "#FF0000"}};
    // B1 is one step off the brand's #00FF00, enough for the document not to count as keeping to
    // mard.
    const QList<PixelColor> recolored = {{"B1", "#00FF01"}};
    const QList<PixelColor> foreign = {{"B1", "#00FF00"}, {"Z9", "#0000FF"}};
    const struct {
        const char *activeBrand;
        const char *documentBrand;
        QList<PixelColor> colors;
        QString codes;
    } cases[] = {
        {"mard", "", some, "B1 A1 C1"}, {"mard", "", {}, "A1 B1 C1"},        {"mard", "", all, "C1 B1 A1"},
        {"mard", "", recolored, "B1"},  {"mard", "plain", foreign, "B1 Z9"}, {"", "mard", some, "B1 A1 C1"},
        {"", "", some, "B1"},           {"__skip__", "mard", some, "B1"},    {"custom:gone", "mard", some, "B1"},
    };
    // With mard active, B1 alone grows to B1 A1 C1, while Z9, which mard lacks, stops anything
    // from being added. A custom brand that is gone adds nothing either, even though the document
    // names mard.
    for (const auto &[activeBrand, documentBrand, colors, expected] : cases) {
        InventoryState inventory;
        if (*activeBrand)
            inventory.brand = officialBrand(activeBrand, activeBrand);
        PatternDocument document;
        document.beadBrandKey = documentBrand;
        document.colors = colors;
        QStringList codes;
        for (const PixelColor &color : editorPalette(&document, inventory, systems))
            codes += color.code;
        EXPECT_EQ(codes.join(' '), expected) << activeBrand << ' ' << documentBrand;
    }

    InventoryState inventory;
    inventory.brand = officialBrand("mard", "MARD");
    EXPECT_EQ(editorPalette(nullptr, inventory, systems).size(), 3);
}
