#include "BeadCodes.h"

#include "patterns/colors/ColorUsage.h"

BeadCodes::BeadCodes(const QList<BeadItem> &beads)
{
    for (const BeadItem &bead : beads)
        m_beads.insert(bead.code, bead);
    for (const BeadItem &bead : beads) {
        const QString key = normalizeColorKey(bead.code);
        if (!m_beads.contains(key))
            m_beads.insert(key, bead);
    }
}

std::optional<BeadItem> BeadCodes::find(const QString &code) const
{
    auto bead = m_beads.constFind(code);
    if (bead == m_beads.cend())
        bead = m_beads.constFind(normalizeColorKey(code));
    return bead == m_beads.cend() ? std::nullopt : std::optional(*bead);
}
