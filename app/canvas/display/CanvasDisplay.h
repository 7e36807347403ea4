#pragma once

#include "core/record/Record.h"
#include "core/sharing/SharedObjects.h"

#include <QColor>
#include <QObject>

class Preferences;

/// What the canvas shows around the picture. Colours are 0xAARRGGBB, intervals in cells.
struct CanvasDisplaySettings {
    Q_GADGET
    FIELD(bool, showGrid, true)
    /// Else the one background colour.
    FIELD(bool, checkerboardBackground, true)
    FIELD(quint32, checkerColorA, 0xFFE0E0E0)
    FIELD(quint32, checkerColorB, 0xFFFFFFFF)
    FIELD(quint32, backgroundColor, 0xFFFFFFFF)
    FIELD(quint32, gridColor, 0xFFCCCCCC)
    FIELD(bool, showRuler)
    FIELD(bool, showGuidelines, true)
    FIELD(bool, showCenterLines)
    FIELD(bool, showSectionGrid)
    FIELD(int, sectionMinorInterval, 5)
    FIELD(bool, showViewControls, true)
    FIELD(bool, showCanvasInfo)
    FIELD(bool, showColorCodes)
    FIELD(int, sectionMajorInterval, 20)
    FIELD(quint32, sectionMinorColor, 0x66000000)
    FIELD(quint32, sectionMajorColor, 0x99000000)
    FIELD(double, sectionMinorWidth, 1)
    FIELD(double, sectionMajorWidth, 2)

    bool operator==(const CanvasDisplaySettings &) const = default;

    /// The colours behind the picture, which take turns from cell to cell.
    std::pair<QRgb, QRgb> ground() const
    {
        return checkerboardBackground ? std::pair(checkerColorA, checkerColorB)
                                      : std::pair(backgroundColor, backgroundColor);
    }
};

/// The display settings of the user, kept between runs.
class CanvasDisplay : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CanvasDisplay)

    Q_PROPERTY(CanvasDisplaySettings settings READ settings WRITE setSettings NOTIFY changed)
    /// Those of the settings, for QML.
    Q_PROPERTY(QVariantList ground READ ground NOTIFY changed)

public:
    explicit CanvasDisplay(Preferences &preferences, QObject *parent = nullptr);

    const CanvasDisplaySettings &settings() const { return m_settings; }
    void setSettings(const CanvasDisplaySettings &settings);
    QVariantList ground() const;
    /// For QML, where the property follows later changes.
    Q_INVOKABLE CanvasDisplaySettings copyOfSettings() const { return m_settings; }
    /// Takes the fields that are given: change({showGrid: false}).
    Q_INVOKABLE void change(const QJsonObject &fields);
    /// Turns something on or off: toggle("showRuler").
    Q_INVOKABLE void toggle(const QString &field);

signals:
    void changed();

private:
    Preferences &m_preferences;
    CanvasDisplaySettings m_settings;
};
