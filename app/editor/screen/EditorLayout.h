#pragma once

#include "core/record/Record.h"

#include <QObject>
#include <QQmlEngine>
#include <QSizeF>

/// How much of the editor fits a window.
ENUMERATION(EditorSizeClass, full, standard, compact, tiny)

/// Which panels lie beside the canvas, and how much they cover of it.
struct EditorPlaces {
    Q_GADGET
    FIELD(EditorSizeClass, sizeClass)
    /// Between panels and around them.
    FIELD(double, gap, 12)
    /// The gap at the upper and the left edge, where the rulers are.
    FIELD(double, edge)
    /// Where the panels at the left begin, below the way out.
    FIELD(double, leftPanelsTop)
    /// Whether layers can lie beside the canvas, and whether they do.
    FIELD(bool, canHaveLayers)
    FIELD(bool, hasLayers)
    FIELD(double, layersLeft)
    FIELD(double, layersWidth)
    FIELD(bool, hasColors)
    FIELD(double, colorsWidth, 224)
    FIELD(int, toolColumns, 1)
    FIELD(double, railWidth)

    // What they leave free of the canvas begins this far from the edges.
    FIELD(double, left)
    FIELD(double, top)
    FIELD(double, right)
    FIELD(double, bottom)
};

/// Finds room for the panels of the editor.
class EditorLayout : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qreal width MEMBER width NOTIFY changed)
    Q_PROPERTY(qreal height MEMBER height NOTIFY changed)
    /// The tools stand in a rail at the side; else behind a few buttons at the bottom.
    Q_PROPERTY(bool hasRail MEMBER hasRail NOTIFY changed)
    Q_PROPERTY(bool isRailExpanded MEMBER isRailExpanded NOTIFY changed)
    /// What the rail needs to show all tools in one column.
    Q_PROPERTY(qreal railHeight MEMBER railHeight NOTIFY changed)
    Q_PROPERTY(bool hasRulers MEMBER hasRulers NOTIFY changed)
    Q_PROPERTY(bool wantsLayers MEMBER wantsLayers NOTIFY changed)
    Q_PROPERTY(bool wantsColors MEMBER wantsColors NOTIFY changed)
    /// 0 when the tool in hand shows no options.
    Q_PROPERTY(qreal optionsHeight MEMBER optionsHeight NOTIFY changed)
    Q_PROPERTY(EditorPlaces places READ places NOTIFY changed)

public:
    using QObject::QObject;

    EditorPlaces places() const;

    qreal width = 0;
    qreal height = 0;
    bool hasRail = true;
    bool isRailExpanded = true;
    qreal railHeight = 0;
    bool hasRulers = false;
    bool wantsLayers = false;
    bool wantsColors = false;
    qreal optionsHeight = 0;

signals:
    void changed();
};
