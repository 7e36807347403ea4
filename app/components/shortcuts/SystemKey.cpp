/*
 * Turns a key binding into the virtual-key code and modifiers that Windows knows. Letters, digits
 * and function keys are computed and other keys looked up in a table; a key without a code gives
 * an empty result.
 */
#include "SystemKey.h"

/// Insert is missing on purpose: not every keyboard has it.
static int codeOf(qint64 keyId)
{
    constexpr qint64 f1 = 0x100000801;
    static const QHash<qint64, int> codes = {
        {' ', 0x20},         {'"', 0xDE},         {',', 0xBC},         {'-', 0xBD},         {'.', 0xBE},
        {'/', 0xBF},         {';', 0xBA},         {'=', 0xBB},         {'[', 0xDB},         {'\\', 0xDC},
        {']', 0xDD},         {'`', 0xC0},         {0x100000008, 0x08}, {0x100000009, 0x09}, {0x10000000D, 0x0D},
        {0x10000001B, 0x1B}, {0x10000007F, 0x2E}, {0x100000301, 0x28}, {0x100000302, 0x25}, {0x100000303, 0x27},
        {0x100000304, 0x26}, {0x100000305, 0x23}, {0x100000306, 0x24}, {0x100000307, 0x22}, {0x100000308, 0x21},
    };
    // Ids of letters are lower case, codes are capitals: 'c' is 99, and 99 - 97 + 65 gives 67,
    // which is 'C'.
    if (keyId >= 'a' && keyId <= 'z')
        return int(keyId) - 'a' + 'A';
    if (keyId >= '0' && keyId <= '9')
        return int(keyId);
    // The twelve codes follow each other without a gap, so f1 + 4 becomes 0x74.
    if (keyId >= f1 && keyId < f1 + 12)
        return int(keyId - f1) + 0x70;
    // An id that is not in the table gives 0, which systemKey() takes as no key.
    return codes.value(keyId);
}

std::optional<SystemKey> systemKey(const KeyBinding &binding)
{
    const int code = codeOf(binding.keyId);
    if (!code)
        return {};
    Qt::KeyboardModifiers modifiers;
    modifiers.setFlag(Qt::ControlModifier, binding.ctrl);
    modifiers.setFlag(Qt::ShiftModifier, binding.shift);
    modifiers.setFlag(Qt::AltModifier, binding.alt);
    modifiers.setFlag(Qt::MetaModifier, binding.meta);
    return SystemKey{code, modifiers};
}
