/*
 * Holds the viewer settings for QML, read from the preferences once when it is made. Each edit
 * ends in the change that takes a function; it stores the settings and emits changed only if they
 * differ afterwards. Guides are named by direction and index, as guides() lists them. remember()
 * and takeBack() work as a pair around a trial.
 */
#include "ViewerDisplay.h"

#include "core/settings/Preferences.h"
#include "core/settings/StoredOptions.h"

#include <QColor>

static const QString key = "bead_viewer_screen_state_v1";

ViewerDisplay::ViewerDisplay(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
    , m_settings(readViewerSettings(preferences.text(key).value_or("")))
{
}

static QList<ViewerGuide> &guidesOf(ViewerSettings &settings, bool isVertical)
{
    return isVertical ? settings.verticalGuides : settings.horizontalGuides;
}

QVariantList ViewerDisplay::guides() const
{
    QVariantList guides;
    const auto add = [&](bool isVertical, const QList<ViewerGuide> &lines) {
        // The index starts again for each direction: two vertical guides and a horizontal one get
        // 0, 1 and 0.
        for (int i = 0; i < lines.size(); ++i)
            guides += QVariantMap{{"isVertical", isVertical},
                                  {"index", i},
                                  {"value", lines[i].value},
                                  {"color", QColor::fromRgba(lines[i].color)},
                                  {"argb", lines[i].color}};
    };
    add(true, m_settings.verticalGuides);
    add(false, m_settings.horizontalGuides);
    return guides;
}

void ViewerDisplay::change(const QJsonObject &fields)
{
    change([&](ViewerSettings &settings) { settings = withFields(settings, fields); });
}

void ViewerDisplay::change(const std::function<void(ViewerSettings &)> &edit)
{
    // The edit works on m_settings in place, so only this copy can tell whether anything changed.
    const ViewerSettings before = m_settings;
    edit(m_settings);
    if (m_settings == before)
        return;
    // Stored before the signal, so that a listener who reads the preferences finds the new
    // settings.
    m_preferences.store(key, writeViewerSettings(m_settings));
    emit changed();
}

void ViewerDisplay::takeBack()
{
    // Needs a remember() before it, as m_remembered holds the usual settings until then. If
    // nothing was changed since, it neither stores nor signals.
    change([this](ViewerSettings &settings) { settings = m_remembered; });
}

void ViewerDisplay::addGuide(bool isVertical, qreal value)
{
    change([&](ViewerSettings &settings) { guidesOf(settings, isVertical) += ViewerGuide{.value = value}; });
}

void ViewerDisplay::changeGuide(bool isVertical, int index, const std::function<void(ViewerGuide &)> &edit)
{
    change([&](ViewerSettings &settings) {
        // An index past the end edits nothing, so change() sees no difference and stays silent.
        if (QList<ViewerGuide> &guides = guidesOf(settings, isVertical); index < guides.size())
            edit(guides[index]);
    });
}

void ViewerDisplay::moveGuide(bool isVertical, int index, qreal value)
{
    changeGuide(isVertical, index, [=](ViewerGuide &guide) { guide.value = value; });
}

// The colour comes as a qreal because an opaque one exceeds a signed int: 0xFF0EA5E9 is
// 4279150057, which a double holds exactly.
void ViewerDisplay::paintGuide(bool isVertical, int index, qreal argb)
{
    changeGuide(isVertical, index, [=](ViewerGuide &guide) { guide.color = QRgb(argb); });
}

void ViewerDisplay::removeGuide(bool isVertical, int index)
{
    change([&](ViewerSettings &settings) { guidesOf(settings, isVertical).remove(index); });
}

void ViewerDisplay::clearGuides()
{
    // Both directions are emptied in one edit, so this is stored and signalled once.
    change([](ViewerSettings &settings) {
        settings.verticalGuides.clear();
        settings.horizontalGuides.clear();
    });
}
