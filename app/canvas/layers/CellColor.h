#pragma once

#include <QRgb>
#include <QVariantMap>
#include <array>
#include <optional>

struct PixelColor;

/// What a document holds for a cell: the code of a colour, or a colour as a text.
struct StoredValue {
    QString text;
    /// What the text stood for when it was read; nothing for the code of an unknown colour.
    std::optional<QRgb> color;

    bool operator==(const StoredValue &) const = default;
};

/// A colour as views know it: {code, color}.
QVariantMap paintForQml(const QString &code, QRgb color);

/// What a cell of a layer holds: a colour and, as long as nobody painted over it, the value that its document has for
/// it. Two codes may look the same, and one may be unknown here; a copy of the cell still means the same bead. So copy
/// cells as they are, and ask for their look only to show or compare it.
class CellColor {
public:
    constexpr CellColor() = default;
    /// Paint that no document knows yet. Nobody sees one without alpha, so it leaves the cell empty.
    constexpr CellColor(QRgb paint)
        : m_bits(qAlpha(paint) ? paint : 0)
    {
    }
    explicit CellColor(const StoredValue &value);
    /// Paint from a palette, with its code.
    explicit CellColor(const PixelColor &entry);
    CellColor(const QString &code, QRgb color);
    /// See paintForQml.
    static CellColor fromQml(const QVariantMap &paint);
    QVariantMap toQml() const;

    /// In previews: the cell will be emptied.
    static constexpr CellColor emptied()
    {
        CellColor cell;
        cell.m_bits = 1;
        return cell;
    }

    /// The colour that is seen, with straight alpha; 0 for none.
    QRgb look() const { return qAlpha(m_bits) ? m_bits : looks[m_bits]; }
    /// Nothing for paint.
    std::optional<StoredValue> storedValue() const;

    /// Whether both are the same bead, not only of the same look.
    constexpr bool operator==(const CellColor &) const = default;
    bool operator==(QRgb) const = delete; // compare the look
    friend size_t qHash(CellColor cell, size_t seed = 0) { return ::qHash(cell.m_bits, seed); }

private:
    friend class StoredValues;

    /// Of the stored values, by their numbers. A fixed place lets every thread read while others are added.
    static std::array<QRgb, 1 << 20> looks;

    /// A colour; or, as one without alpha would be of no use, the number of a stored value. So a cell takes no more
    /// room than its colour.
    quint32 m_bits = 0;
};
