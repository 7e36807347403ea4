#pragma once

#include "core/record/Record.h"

#include <QRgb>

/// A line that the user lays across the board, to count from.
struct ViewerGuide {
    Q_GADGET
    /// In cells from the left or the upper edge of the board. It may lie within a cell.
    FIELD(double, value)
    FIELD(quint32, color, usual)

    static constexpr QRgb usual = 0xFF0EA5E9;
    bool operator==(const ViewerGuide &) const = default;
};

/// How the user follows patterns on the board, and where he was.
struct ViewerSettings {
    Q_GADGET
    STRICT_FIELDS
    /// The one of the library that was shown last.
    FIELD(std::optional<QString>, documentId)
    /// The key of a colour, which another pattern may lack.
    FIELD(std::optional<QString>, selectedColorCode)
    /// The selected colour stands out, and all others step back.
    FIELD(bool, singleColorMode)
    FIELD(bool, showRuler, true)
    FIELD(bool, showCrosshair, true)
    /// It stays at the cell that was pressed last, and does not follow the pointer.
    FIELD(bool, persistentCrosshair, true)
    /// The crosshair selects the colour below it.
    FIELD(bool, autoSelectColorOnHover)
    /// Every how many cells there is a stronger line.
    FIELD(int, majorStep, 5)
    FIELD(QList<ViewerGuide>, verticalGuides)
    FIELD(QList<ViewerGuide>, horizontalGuides)
    FIELD(quint32, canvasBackgroundColor, 0xFFF8FAFC)
    /// Older versions don't tell: with them, only another colour than the usual one was surely chosen.
    FIELD(bool, isBackgroundChosen)
    FIELD(quint32, gridColor, 0xFFD7DBE2)
    FIELD(quint32, majorGridColor, 0xFF8F98A8)
    FIELD(double, gridStrokeWidth, 1)
    FIELD(double, majorGridStrokeWidth, 1.2)
    /// How far the other colours step back, from 0 to 1.
    FIELD(double, grayscaleStrength, 0.75)

    // These only follow the theme.
    QRgb emptyCellColor = 0xFFF8FAFC;
    QRgb crosshairColor = 0x8C2563EB;

    static constexpr int largestStep = 200;

    /// With the colours that fit the theme where the user has chosen none.
    Q_INVOKABLE ViewerSettings inTheme(bool isDark) const;

    bool operator==(const ViewerSettings &) const = default;
};

/// What the user had the last time; the usual settings when that cannot be read.
ViewerSettings readViewerSettings(const QString &text);
QString writeViewerSettings(const ViewerSettings &settings);
