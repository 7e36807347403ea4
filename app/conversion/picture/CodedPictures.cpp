#include "CodedPictures.h"

/// Longer ones are never decoded, see HeicPhoto.
static constexpr int longestSide = 1 << 15;

namespace {

/// Reads bit by bit. After the last one come zeros.
class Bits {
public:
    explicit Bits(const QByteArray &bytes)
        : m_bytes(bytes)
    {
    }

    void skip(int count) { m_place += count; }
    qint64 read(int count)
    {
        qint64 value = 0;
        for (; count > 0; --count, ++m_place) {
            const int byte = m_place / 8 < m_bytes.size() ? uchar(m_bytes[m_place / 8]) : 0;
            value = 2 * value + (byte >> (7 - m_place % 8) & 1);
        }
        return value;
    }
    /// A number with as many zeros before it as it has further digits.
    qint64 readNumber()
    {
        int zeros = 0;
        while (zeros < 32 && !read(1))
            ++zeros;
        return (qint64(1) << zeros) - 1 + read(zeros);
    }

private:
    const QByteArray m_bytes;
    int m_place = 0;
};

} // namespace

/// The head of a picture in H.265.
static qint64 pixelsIn(QByteArray head)
{
    Bits bits(head.replace(QByteArray("\0\0\3", 3), QByteArray("\0\0", 2))); // the 3 only keeps marks from being read
    bits.skip(16 + 4);
    const int layers = int(bits.read(3));
    bits.skip(1 + 96);
    int profiles = 0;
    for (int layer = 0; layers > 0 && layer < 8; ++layer) { // there are marks for all that could be there
        const qint64 marks = bits.read(2);
        if (layer < layers)
            profiles += (marks & 2 ? 88 : 0) + (marks & 1 ? 8 : 0);
    }
    bits.skip(profiles);
    bits.readNumber();
    if (bits.readNumber() == 3)
        bits.skip(1);
    const qint64 width = bits.readNumber();
    const qint64 height = bits.readNumber();
    return std::max(width, height) < longestSide ? width * height : 0;
}

qint64 largestCodedPicture(const QByteArray &photo)
{
    constexpr int longestHead = 256;
    qint64 largest = 0;
    // Heads may stand anywhere, and what only looks like one says next to never that it is large.
    for (qsizetype at = photo.indexOf('\x42'); at >= 0; at = photo.indexOf('\x42', at + 1)) {
        if (at + 1 < photo.size() && photo[at + 1] > 0 && photo[at + 1] < 8)
            largest = std::max(largest, pixelsIn(photo.mid(at, longestHead)));
    }
    return largest;
}
