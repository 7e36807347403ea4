/*
 * Compresses values by LZW into the blocks of a GIF picture. add() extends the current prefix as
 * long as the table knows the continuation; otherwise it writes the prefix's code and records the
 * new one. Codes pass through a bit buffer into blocks of up to 255 bytes, and finish() must come
 * last to flush both.
 */
#include "LzwEncoder.h"

#include <bit>

static constexpr int mostCodes = 1 << 12;

LzwEncoder::LzwEncoder(QByteArray &target, int valueBits)
    : m_target(target)
    , m_clearCode(1 << valueBits)
    , m_codeBits(valueBits + 1)
{
    m_target += char(valueBits);
    startOver();
}

void LzwEncoder::startOver()
{
    // Written before the width is reset, because the reader still reads at the old one.
    write(m_clearCode);
    m_codeBits = std::bit_width(uint(m_clearCode));
    // The code after the clear code marks the end, so new ones start at + 2.
    m_nextCode = m_clearCode + 2;
    m_continuations.fill(0);
}

void LzwEncoder::add(uchar value)
{
    if (m_prefix < 0) {
        m_prefix = value;
        return;
    }
    const quint32 wanted = quint32(m_prefix) << 8 | value;
    // The shift leaves 13 bits, a place in the 8192 of the table. With fewer than 4096 codes a
    // free place is always found.
    quint32 place = wanted * 0x9E3779B1u >> 19;
    while (m_continuations[place] != 0) {
        if (m_continuations[place] >> 12 == wanted) {
            m_prefix = int(m_continuations[place] & 0xFFF);
            return;
        }
        place = (place + 1) % m_continuations.size();
    }

    writePrefix();
    if (m_nextCode == mostCodes)
        startOver();
    else
        m_continuations[place] = wanted << 12 | quint32(m_nextCode++);
    m_prefix = value;
}

void LzwEncoder::finish()
{
    if (m_prefix >= 0)
        writePrefix();
    write(m_clearCode + 1);
    if (m_bitCount > 0)
        m_block += char(m_bits);
    if (!m_block.isEmpty())
        closeBlock();
    closeBlock(); // an empty one ends the picture
}

void LzwEncoder::writePrefix()
{
    write(m_prefix);
    // From here on the reader knows the next code, too.
    if (m_nextCode == 1 << m_codeBits && m_nextCode < mostCodes)
        ++m_codeBits;
}

void LzwEncoder::write(int code)
{
    m_bits |= quint32(code) << m_bitCount;
    for (m_bitCount += m_codeBits; m_bitCount >= 8; m_bitCount -= 8) {
        m_block += char(m_bits);
        m_bits >>= 8;
        if (m_block.size() == 255)
            closeBlock();
    }
}

void LzwEncoder::closeBlock()
{
    m_target += char(m_block.size());
    m_target += m_block;
    m_block.clear();
}
