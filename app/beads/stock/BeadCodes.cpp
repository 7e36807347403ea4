/*
 * Matches typed codes with beads through two tables that the constructor fills. A lookup tries the
 * spelling as given, then the normalised one, and only then the short one, so the closest match
 * wins.
 */
#include "BeadCodes.h"

#include "patterns/colors/ColorUsage.h"

QString shortCode(const QString &code)
{
    // Only zeros that lead a run of digits go, and one digit stays: A01 becomes A1, A00 becomes
    // A0, and A10 stays.
    static const QRegularExpression zeros("(?<!\\d)0+(?=\\d)");
    return isHexColorText(code) ? code : QString(code).remove(zeros);
}

bool findsCode(const QString &text, const QString &code)
{
    return code.contains(text, Qt::CaseInsensitive) || shortCode(code).startsWith(text, Qt::CaseInsensitive);
}

BeadCodes::BeadCodes(const QList<BeadItem> &beads)
{
    for (const BeadItem &bead : beads)
        m_beads.insert(bead.code, bead);
    // Runs after all codes are in as written, so that a normalised key cannot displace a real
    // code.
    for (const BeadItem &bead : beads) {
        const QString key = normalizeColorKey(bead.code);
        if (!m_beads.contains(key))
            m_beads.insert(key, bead);
        const QString shortKey = shortCode(key);
        // A second bead with the same short code empties the entry for good, so an ambiguous short
        // code finds nothing.
        m_shortCodes.insert(shortKey, m_shortCodes.contains(shortKey) ? std::nullopt : std::optional(bead));
    }
}

std::optional<BeadItem> BeadCodes::find(const QString &code) const
{
    const QString key = normalizeColorKey(code);
    for (const QString &spelling : {code, key}) {
        if (const auto bead = m_beads.constFind(spelling); bead != m_beads.cend())
            return *bead;
    }
    return m_shortCodes.value(shortCode(key));
}

bool BeadCodes::hasStart(const QString &start) const
{
    const auto starts = [key = normalizeColorKey(start)](const QString &code) {
        return code.startsWith(key, Qt::CaseInsensitive);
    };
    return std::ranges::any_of(m_beads.keys(), starts) || std::ranges::any_of(m_shortCodes.keys(), starts);
}
