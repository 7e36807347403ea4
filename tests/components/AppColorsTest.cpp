/*
 * Measures whether text stands out enough from its background in both theme modes. Colours are
 * read by role name from the running theme, translucent surfaces are first mixed with the card
 * below them, and the contrast of each pair must reach 4.5, the WCAG minimum for normal text.
 */
#include "components/theme/AppColors.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <cmath>
#include <gtest/gtest.h>

/// The share of light that the eye sees, from 0 for black to 1 for white.
static double brightness(const QColor &color)
{
    const auto linear = [](double part) {
        return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(color.redF()) + 0.7152 * linear(color.greenF()) + 0.0722 * linear(color.blueF());
}

// The order of the colours does not matter. Black on white gives 1.05 / 0.05 = 21, equal colours
// give 1.
static double contrast(const QColor &one, const QColor &other)
{
    // The braces make std::minmax return copies. With two plain arguments it would return
    // references to temporaries that are gone by the next line.
    const auto [darker, brighter] = std::minmax({brightness(one), brightness(other)});
    return (brighter + 0.05) / (darker + 0.05);
}

// The result is opaque, so the colour below must be opaque too. Black with alpha 0.25 over white
// gives 0.75 in each channel.
static QColor laidOver(const QColor &below, const QColor &color)
{
    const auto mixed = [&](auto part) {
        return (color.*part)() * color.alphaF() + (below.*part)() * (1 - color.alphaF());
    };
    return QColor::fromRgbF(mixed(&QColor::redF), mixed(&QColor::greenF), mixed(&QColor::blueF));
}

TEST(AppColors, EveryTextCanBeReadOnEverySurface)
{
    using Roles = QList<const char *>;
    const Roles texts = {"textPrimary", "textSecondary", "accent", "accentStrong", "warning", "success", "danger"};
    const Roles surfaces = {"pageBackground", "cardBackground", "panelBackground", "accentSoft", "warningSoft"};
    const struct {
        Roles texts;
        Roles surfaces;
    } pairs[] = {
        {texts, surfaces},
        {{"textOnAccent"}, {"accent", "accentStrong", "warning", "success", "danger"}},
    };

    TestView view("Item { function tint(ink: color): color { return AppColors.tint(ink) } }");
    const AppColors &colors = view.shared<AppColors>();
    const auto tint = [&](const QColor &ink) {
        QColor ground;
        QMetaObject::invokeMethod(view.root(), "tint", Q_RETURN_ARG(QColor, ground), Q_ARG(QColor, ink));
        return ground;
    };
    for (const int mode : {0, 1}) {
        view.shared<Theme>().setThemeMode(mode);
        // Mode 0 must blend to pure black and mode 1 to pure white before colours are read, or the
        // checks could run on a theme that has not fully changed.
        ASSERT_TRUE(TestView::waitUntil(
            [&] { return view.shared<Theme>().blend(0xFF000000, 0xFFFFFFFF).red() == 255 * mode; }));
        const auto color = [&](const char *role) { return colors.property(role).value<QColor>(); };
        for (const char *tone : texts) {
            for (const char *text : {tone, "textPrimary", "textSecondary"})
                EXPECT_GE(contrast(color(text), tint(color(tone))), 4.5)
                    << text << " on the tint of " << tone << ", theme " << mode;
        }
        // These names hide the outer lists, so the second pair tests only textOnAccent on the
        // strong colours.
        for (const auto &[texts, surfaces] : pairs) {
            for (const char *text : texts) {
                for (const char *surface : surfaces)
                    EXPECT_GE(contrast(color(text), laidOver(color("cardBackground"), color(surface))), 4.5)
                        << text << " on " << surface << ", theme " << mode;
            }
        }
    }
}
