/*
 * Translates key events into KeyBinding values, and those into the text of menus. pressedIn()
 * takes the id from idOf(), which undoes Shift and then tries namedKeys, the function keys and
 * plain signs in turn; text() goes back from id to name through nameOf() in the same order. Both
 * directions read the same table and the same f1, so a new key needs only one row.
 */
#include "KeyBinding.h"

#include <QKeyEvent>
#include <algorithm>
#include <iterator>

namespace {

struct NamedKey {
    int key;
    qint64 id;
    const char *name;
};

// Two keys may share an id: Shift + Tab arrives as Backtab, yet is the Tab key with Shift.
// nameOf() takes the first row with the id. Space needs its row, as nameOf() would otherwise show
// it as "?".
constexpr NamedKey namedKeys[] = {
    {Qt::Key_Space, ' ', "Space"},
    {Qt::Key_Apostrophe, '"', "'"},
    {Qt::Key_Backspace, 0x100000008, "Backspace"},
    {Qt::Key_Tab, 0x100000009, "Tab"},
    {Qt::Key_Backtab, 0x100000009, "Tab"},
    {Qt::Key_Return, 0x10000000D, "Enter"},
    {Qt::Key_Enter, 0x10000000D, "Enter"},
    {Qt::Key_Escape, 0x10000001B, "Esc"},
    {Qt::Key_Delete, 0x10000007F, "Delete"},
    {Qt::Key_Down, 0x100000301, "↓"},
    {Qt::Key_Left, 0x100000302, "←"},
    {Qt::Key_Right, 0x100000303, "→"},
    {Qt::Key_Up, 0x100000304, "↑"},
    {Qt::Key_End, 0x100000305, "End"},
    {Qt::Key_Home, 0x100000306, "Home"},
    {Qt::Key_PageDown, 0x100000307, "Page Down"},
    {Qt::Key_PageUp, 0x100000308, "Page Up"},
    {Qt::Key_Insert, 0x100000407, "Insert"},
};

constexpr qint64 f1 = 0x100000801;
constexpr int functionKeys = 24;

/// The key of a sign that is typed with Shift.
int withoutShift(int key)
{
    constexpr std::string_view shifted = R"(~!@#$%^&*()_+{}|:"<>?)";
    constexpr std::string_view plain = R"(`1234567890-=[]\;',./)";
    // Without the limit, char() would cut Qt::Key_Control, 0x01000021, down to 0x21, which is "!",
    // and the answer would be "1".
    const auto place = key < 128 ? shifted.find(char(key)) : std::string_view::npos;
    return place == std::string_view::npos ? key : plain[place];
}

qint64 idOf(const QKeyEvent &event)
{
    int key = event.key();
#ifdef Q_OS_WIN
    // Letters and digits have the same codes on keyboards that type Cyrillic or Thai.
    if (const quint32 code = event.nativeVirtualKey(); (code >= 'A' && code <= 'Z') || (code >= '0' && code <= '9'))
        key = int(code);
#endif
    if (event.modifiers().testFlag(Qt::ShiftModifier))
        key = withoutShift(key);
    if (const auto named = std::ranges::find(namedKeys, key, &NamedKey::key); named != std::end(namedKeys))
        return named->id;
    // F10 is nine after F1, so it gets 0x100000801 + 9 = 0x10000080A.
    if (key >= Qt::Key_F1 && key < Qt::Key_F1 + functionKeys)
        return f1 + key - Qt::Key_F1;
    // Qt numbers its keys without a sign from Qt::Key_Escape upwards, so a modifier alone ends
    // here as 0, while "S" becomes "s".
    return key < Qt::Key_Escape ? QChar::toLower(char32_t(key)) : 0;
}

QString nameOf(qint64 id)
{
    if (const auto named = std::ranges::find(namedKeys, id, &NamedKey::id); named != std::end(namedKeys))
        return named->name;
    if (id >= f1 && id < f1 + functionKeys)
        return QString("F%1").arg(id - f1 + 1);
    const char32_t sign = id > ' ' && id <= QChar::LastValidCodePoint ? char32_t(id) : U'?';
    return QString::fromUcs4(&sign, 1).toUpper();
}

} // namespace

KeyBinding KeyBinding::pressedIn(const QKeyEvent &event)
{
    const Qt::KeyboardModifiers held = event.modifiers();
    return {.keyId = idOf(event),
            .ctrl = held.testFlag(Qt::ControlModifier),
            .shift = held.testFlag(Qt::ShiftModifier),
            .alt = held.testFlag(Qt::AltModifier),
            .meta = held.testFlag(Qt::MetaModifier)};
}

QString KeyBinding::text() const
{
    if (!enabled || !keyId)
        return {};
    QStringList parts;
    for (const auto &[isHeld, name] : {std::pair(ctrl, "Ctrl"), {meta, "Win"}, {alt, "Alt"}, {shift, "Shift"}}) {
        if (isHeld)
            parts += name;
    }
    return (parts << nameOf(keyId)).join(" + ");
}
