#pragma once

#include <QByteArray>
#include <array>

/// The compression of GIF.
class LzwEncoder {
public:
    /// Appends to `target`. Each value added must fit in so many bits.
    LzwEncoder(QByteArray &target, int valueBits);

    void add(uchar value);
    void finish();

private:
    void startOver();
    void writePrefix();
    void write(int code);
    void closeBlock();

    QByteArray &m_target;
    const int m_clearCode;
    int m_codeBits;
    int m_nextCode = 0;
    /// The code of what was added since the last one was written, or -1.
    int m_prefix = -1;
    /// Each known continuation: its prefix, the value that follows, and its own code, in 12, 8 and 12 bits. Codes are
    /// never 0, so 0 is a free place.
    std::array<quint32, 1 << 13> m_continuations;
    quint32 m_bits = 0;
    int m_bitCount = 0;
    QByteArray m_block;
};
