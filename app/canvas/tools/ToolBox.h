#pragma once

#include "canvas/layers/CellColor.h"
#include "canvas/tools/ToolSettings.h"
#include "core/sharing/SharedObjects.h"

#include <QColor>
#include <QObject>

class Preferences;

/// The colours of the palette that gradients and sprays mix.
struct MultiColorSet {
    Q_GADGET
    /// Their places in the document's palette.
    FIELD(QList<int>, indices, 0, 1)
    FIELD(bool, includeTransparent)
    FIELD(int, count, 8)

    /// Stands among the places for an empty cell.
    static constexpr int transparent = -1;

    bool operator==(const MultiColorSet &) const = default;
};

/// The tool in hand, how every tool is set and what it paints with, in whatever document is open. Options survive a
/// restart.
class ToolBox : public QObject {
    Q_OBJECT
    QML_NAMED_ELEMENT(Tools)
    QML_SINGLETON
    SHARED_WITH_QML(ToolBox)

    Q_PROPERTY(ToolSettings settings READ settings NOTIFY settingsChanged)
    /// While the view controls are open, every tool rests and dragging moves the view. Taking a tool closes them.
    Q_PROPERTY(bool showsViewControls READ showsViewControls WRITE setShowsViewControls NOTIFY settingsChanged)
    Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY colorChanged)
    /// The colour with the code that the user chose, as {code, color}: others may look the same.
    Q_PROPERTY(QVariantMap paint READ paintForQml WRITE setPaintFromQml NOTIFY colorChanged)
    Q_PROPERTY(MultiColorSet colorSet READ colorSet NOTIFY colorSetChanged)
    Q_PROPERTY(QString stampShape READ stampShape WRITE setStampShape NOTIFY stampShapeChanged)

public:
    explicit ToolBox(Preferences &preferences, QObject *parent = nullptr);

    const ToolSettings &settings() const { return m_settings; }
    /// Takes the fields that are given: change({penSize: 3}). Values outside their range go to its end.
    Q_INVOKABLE void change(const QJsonObject &fields);
    void setTool(DrawingTool tool);
    /// Takes "horizontal" or "vertical", whatever holds for the other one.
    Q_INVOKABLE void toggleSymmetry(const QString &direction);
    /// All options as on the first day.
    void reset();

    bool showsViewControls() const { return m_showsViewControls; }
    void setShowsViewControls(bool areShown);

    /// What a cell holds once it is painted.
    CellColor paint() const { return m_paint; }
    void setPaint(CellColor paint);
    QVariantMap paintForQml() const { return m_paint.toQml(); }
    void setPaintFromQml(const QVariantMap &paint) { setPaint(CellColor::fromQml(paint)); }
    QColor color() const { return QColor::fromRgba(m_paint.look()); }
    void setColor(const QColor &color) { setPaint(color.rgba()); }

    const MultiColorSet &colorSet() const { return m_colorSet; }
    Q_INVOKABLE void changeColorSet(const QJsonObject &fields);

    /// The id of the shape that the stamp tool draws.
    QString stampShape() const { return m_stampShape; }
    void setStampShape(const QString &id);

signals:
    void settingsChanged();
    void colorChanged();
    void colorSetChanged();
    void stampShapeChanged();

private:
    void show(const ToolSettings &settings);

    Preferences &m_preferences;
    ToolSettings m_settings;
    bool m_showsViewControls = false;
    CellColor m_paint = 0xFF000000;
    MultiColorSet m_colorSet;
    QString m_stampShape = "rectangle_filled";
};
