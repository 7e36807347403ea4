#include "CellColor.h"

#include "patterns/colors/HexColor.h"
#include "patterns/document/PatternDocument.h"

#include <QColor>
#include <QHash>
#include <QMutex>

std::array<QRgb, 1 << 20> CellColor::looks;

static size_t qHash(const StoredValue &value, size_t seed)
{
    return qHashMulti(seed, value.text, value.color.value_or(0));
}

/// All values that were ever read, each once, so that cells can name them by a number.
class StoredValues {
public:
    static StoredValues &all()
    {
        static StoredValues values;
        return values;
    }

    /// 0 when no number is left.
    quint32 numberOf(const StoredValue &value)
    {
        const QMutexLocker locker(&m_mutex);
        if (const auto known = m_numbers.constFind(value); known != m_numbers.cend())
            return *known;
        if (m_values.size() == qsizetype(CellColor::looks.size()))
            return 0;
        const auto number = quint32(m_values.size());
        CellColor::looks[number] = CellColor(value.color.value_or(neutralColor)).look();
        m_values += value;
        return *m_numbers.insert(value, number);
    }

    StoredValue at(quint32 number)
    {
        const QMutexLocker locker(&m_mutex);
        return m_values[number];
    }

private:
    QMutex m_mutex;
    /// The first two numbers are those of an empty cell and of one that will be emptied.
    QList<StoredValue> m_values{{}, {}};
    QHash<StoredValue, quint32> m_numbers;
};

QVariantMap paintForQml(const QString &code, QRgb color)
{
    return {{"code", code}, {"color", QColor::fromRgba(color)}};
}

CellColor::CellColor(const StoredValue &value)
    : m_bits(StoredValues::all().numberOf(value))
{
    if (!m_bits) // a million others came before: then at least the colour stays
        *this = value.color.value_or(neutralColor);
}

CellColor::CellColor(const PixelColor &entry)
    : CellColor(entry.code, colorOf(entry))
{
}

CellColor::CellColor(const QString &code, QRgb color)
    : CellColor(color)
{
    if (m_bits && !code.isEmpty()) // without a text the cell would be stored as an empty one
        *this = CellColor(StoredValue{code, color});
}

CellColor CellColor::fromQml(const QVariantMap &paint)
{
    return {paint["code"].toString(), paint["color"].value<QColor>().rgba()};
}

QVariantMap CellColor::toQml() const
{
    const auto value = storedValue();
    return paintForQml(value ? value->text : QString(), look());
}

std::optional<StoredValue> CellColor::storedValue() const
{
    if (qAlpha(m_bits) || *this == CellColor() || *this == emptied())
        return std::nullopt;
    return StoredValues::all().at(m_bits);
}
