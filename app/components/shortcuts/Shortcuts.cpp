/*
 * Holds two lists of shortcuts, one for the whole program and one for the editor, and keeps them
 * in the preferences as JSON. The constructor fills both lists from there and then connects their
 * signals, so that each later change writes the whole document of its list again. The editor's
 * document also carries whether its keys are enabled and the options of the colour code, which is
 * why optionsChanged() leads to storeEditor() as well.
 */
#include "Shortcuts.h"

#include "core/settings/StoredOptions.h"

#include <QJsonDocument>

// The user's choices are stored under these names; with another name they would no longer be
// found, and the usual keys would apply.
static const QString everywhereKey = "app_shortcut_config_v1";
static const QString editorKey = "editor_shortcut_config_v1";

static KeyBinding plain(qint64 key) { return {.keyId = key}; }
static KeyBinding ctrl(qint64 key) { return {.keyId = key, .ctrl = true}; }
static KeyBinding ctrlShift(qint64 key) { return {.keyId = key, .ctrl = true, .shift = true}; }
static KeyBinding ctrlAlt(qint64 key) { return {.keyId = key, .ctrl = true, .alt = true}; }

static QList<ShortcutAction> everywhereActions()
{
    // These must be the ids that KeyBinding.cpp computes: F1 is 0x100000801, so F2 is one more and
    // F10 nine more.
    constexpr qint64 f2 = 0x100000802, f3 = 0x100000803, f10 = 0x10000080A;
    return {
        {"toggleBossMode", "everywhere", "shortcutAppActionBossMode", plain(f10)},
        {"createCanvas", "everywhere", "createCanvasTitle", plain(f2)},
        {"openProjectFile", "everywhere", "editorOpenFile", plain(f3)},
    };
}

// The ids are also the names in the stored JSON, so an action that gets a new id loses the key its
// user chose. Letters stand in lower case because pressedIn() gives them so; plain('P') would
// never match. Of these, redo alone has a second key, Ctrl + Y.
static QList<ShortcutAction> editorActions()
{
    constexpr qint64 quote = '"'; // the key that types an apostrophe
    return {
        {"toolPen", "tools", "toolPen", plain('p')},
        {"toolEraser", "tools", "toolEraser", plain('e')},
        {"toolBucket", "tools", "toolBucket", plain('b')},
        {"toolEyedropper", "tools", "toolEyedropper", plain('i')},
        {"toolPan", "tools", "toolPan", plain('h')},
        {"toolSelect", "tools", "toolSelect", plain('m')},
        {"toolLine", "tools", "toolLine", plain('l')},
        {"toolText", "tools", "toolText", plain('t')},
        {"toolGradient", "tools", "toolGradient", plain('g')},
        {"toolStamp", "tools", "toolStampShape", plain('u')},
        {"toolColorReplace", "tools", "toolColorReplace", plain('r')},
        {"resetView", "view", "editorCanvasReset", ctrl('0')},
        {"toggleRuler", "view", "shortcutActionToggleRuler", ctrl(';')},
        {"toggleGuidelines", "view", "shortcutActionToggleGuidelines", ctrl(quote)},
        {"addHorizontalGuideline", "view", "shortcutActionAddHorizontalGuideline", ctrlShift(quote)},
        {"addVerticalGuideline", "view", "shortcutActionAddVerticalGuideline", ctrlAlt(quote)},
        {"toggleCenterLines", "view", "shortcutActionToggleCenterLines", ctrlShift('c')},
        {"toggleSectionGrid", "view", "shortcutActionToggleSectionGrid", ctrlShift('g')},
        {"toggleCanvasInfo", "view", "editorCanvasInfo", ctrlShift('i')},
        {"toggleHorizontalSymmetry", "view", "editorEnableYSymmetry", ctrlShift('h')},
        {"toggleVerticalSymmetry", "view", "editorEnableXSymmetry", ctrlShift('v')},
        {"manageGuidelines", "view", "editorManageGuidelines", ctrlShift('j')},
        {"undo", "file", "editorUndo", ctrl('z')},
        {"redo", "file", "editorRedo", ctrlShift('z'), ctrl('y')},
        {"saveProject", "file", "editorSave", ctrl('s')},
        {"openPxa", "file", "editorOpenFile", ctrl('o')},
        {"exportPxa", "file", "editorExportFile", ctrlAlt('s')},
        {"exportImage", "file", "exportImageTitle", ctrlShift('s')},
        {"openShortcutCheatsheet", "help", "shortcutCheatsheetLabel", ctrl('/')},
    };
}

static QJsonObject readStored(const Preferences &preferences, const QString &key)
{
    // Missing or unreadable text ends as an empty object, from which read() gives each action its
    // usual key.
    return QJsonDocument::fromJson(preferences.text(key).value_or(QString()).toUtf8()).object();
}

static void store(Preferences &preferences, const QString &key, const QJsonObject &json)
{
    preferences.store(key, QString::fromUtf8(QJsonDocument(json).toJson(QJsonDocument::Compact)));
}

Shortcuts::Shortcuts(Preferences &preferences, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
    , m_everywhere(everywhereActions(), this)
    , m_editor(editorActions(), this)
{
    // Loading writes nothing back: read() emits no signal, and the connections are made only
    // afterwards.
    m_everywhere.read(readStored(preferences, everywhereKey)["bindings"].toObject());
    const QJsonObject stored = readStored(preferences, editorKey);
    m_editor.read(stored["bindings"].toObject());
    // Without a stored value the editor's keys are on.
    m_editorEnabled = stored["enabled"].toBool(true);
    m_colorCode = readRecord<ColorCodeOptions>(stored["colorCode"].toObject());

    connect(&m_everywhere, &ShortcutList::changed, this, [this] {
        store(m_preferences, everywhereKey, {{"bindings", m_everywhere.toJson()}});
    });
    // Both signals store the same document in full, so neither can drop what the other one saved.
    connect(&m_editor, &ShortcutList::changed, this, &Shortcuts::storeEditor);
    connect(this, &Shortcuts::optionsChanged, this, &Shortcuts::storeEditor);
}

void Shortcuts::storeEditor()
{
    store(m_preferences, editorKey,
          {{"enabled", m_editorEnabled}, {"bindings", m_editor.toJson()}, {"colorCode", writeRecord(m_colorCode)}});
}

void Shortcuts::setEditorEnabled(bool isEnabled)
{
    // The former value decides: setting the same one again neither emits nor stores.
    if (std::exchange(m_editorEnabled, isEnabled) != isEnabled)
        emit optionsChanged();
}

void Shortcuts::changeColorCode(const QJsonObject &fields)
{
    // There is no such comparison here, so even fields that change nothing are stored again.
    m_colorCode = withFields(m_colorCode, fields);
    emit optionsChanged();
}

void Shortcuts::resetEditor()
{
    // Both options are set before the first signal, as it stores at once. That first document
    // still has the old bindings; resetAll() then emits changed(), which stores the final one.
    m_editorEnabled = true;
    m_colorCode = {};
    emit optionsChanged();
    m_editor.resetAll();
}

QString Shortcuts::textOf(const QString &action) const
{
    // The program's own list comes first, and the editor's counts only while it is enabled. With
    // the usual keys, "saveProject" gives "Ctrl + S", or an empty text when the editor's keys are
    // off. An unknown id gives an empty text too, as keys() is searched here and not find(), which
    // would end the program.
    const QString text = m_everywhere.keys().value(action).toString();
    return text.isEmpty() && m_editorEnabled ? m_editor.keys().value(action).toString() : text;
}
