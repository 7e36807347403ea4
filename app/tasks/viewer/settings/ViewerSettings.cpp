/*
 * Reads and writes the viewer settings as JSON text and fits their colours to the theme. Reading
 * first mends colours and guides one by one, then reads the record as a whole and at last limits
 * the numbers, so that one bad colour does not cost the user everything else. inTheme works on a
 * copy and leaves the settings it is called on as they are.
 */
#include "ViewerSettings.h"

#include <QJsonDocument>

ViewerSettings ViewerSettings::inTheme(bool isDark) const
{
    static const ViewerSettings usual;
    ViewerSettings shown = *this;
    if (isDark && !isBackgroundChosen && canvasBackgroundColor == usual.canvasBackgroundColor)
        shown.canvasBackgroundColor = 0xFF1E293B;
    // Judged by the background that is shown: a light one that the user chose keeps the light
    // colours even in the dark theme. The dark one set above has a grey of 40 and goes on.
    if (!isDark || qGray(shown.canvasBackgroundColor) > 127)
        return shown;
    shown.emptyCellColor = 0xFF334155;
    shown.crosshairColor = 0xCC60A5FA;
    // The line colours change only as a pair; if the user has changed either, both stay.
    if (gridColor == usual.gridColor && majorGridColor == usual.majorGridColor) {
        shown.gridColor = 0xFF56657B;
        shown.majorGridColor = 0xFFA8B1C0;
    }
    return shown;
}

static bool isColor(const QJsonValue &json)
{
    // Whatever is no number becomes -1 and fails the range, and 12.5 fails the comparison with its
    // floor.
    const double number = json.toDouble(-1);
    return number >= 0 && number <= 0xFFFFFFFF && number == std::floor(number);
}

/// Older ones are mere numbers.
static QJsonArray readableGuides(const QJsonValue &json)
{
    QJsonArray guides;
    for (const QJsonValue item : json.toArray()) {
        // A stored 7 becomes {"value": 7} and so gets the usual colour.
        QJsonObject guide = item.isDouble() ? QJsonObject{{"value", item}} : item.toObject();
        if (!isColor(guide["color"]))
            guide.remove("color");
        // A guide without a numeric value has no position and is dropped, while the others stay.
        if (guide["value"].isDouble())
            guides += guide;
    }
    return guides;
}

ViewerSettings readViewerSettings(const QString &text)
{
    QJsonObject json = QJsonDocument::fromJson(text.toUtf8()).object();
    for (const char *color : {"canvasBackgroundColor", "gridColor", "majorGridColor"}) {
        if (!isColor(json[color]))
            json.remove(color);
    }
    for (const char *guides : {"verticalGuides", "horizontalGuides"})
        json[guides] = readableGuides(json[guides]);
    ViewerSettings settings;
    try {
        settings = readRecord<ViewerSettings>(json);
    } catch (const RecordError &error) {
        qInfo("The settings of the bead viewer cannot be read: %s", error.what());
        return {};
    }
    // Limited after reading, so a stored step of 0 becomes 1, which boardLines needs to divide by,
    // and 500 becomes 200.
    settings.majorStep = std::clamp(settings.majorStep, 1, ViewerSettings::largestStep);
    settings.gridStrokeWidth = std::clamp(settings.gridStrokeWidth, 0.6, 2.0);
    settings.majorGridStrokeWidth = std::clamp(settings.majorGridStrokeWidth, 1.0, 2.2);
    settings.grayscaleStrength = std::clamp(settings.grayscaleStrength, 0.75, 1.0);
    return settings;
}

QString writeViewerSettings(const ViewerSettings &settings)
{
    QJsonObject json = writeRecord(settings);
    // Both keys are written even without a value, then as null.
    for (const char *text : {"documentId", "selectedColorCode"}) {
        if (!json.contains(text))
            json[text] = QJsonValue::Null;
    }
    return QString::fromUtf8(QJsonDocument(json).toJson(QJsonDocument::Compact));
}
