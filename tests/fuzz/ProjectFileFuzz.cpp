// Any file is either refused or read, and what was read is written and read again without a change.

#include "patterns/projectfile/ProjectFile.h"

extern "C" int LLVMFuzzerTestOneInput(const uchar *data, size_t size)
{
    const QByteArrayView file(data, qsizetype(size));
    try {
        const PatternDocument document = decodeProjectFile(file);
        const QByteArray copy = encodeProjectFile(document);
        if (!looksLikeProjectFile(file) || encodeProjectFile(decodeProjectFile(copy)) != copy)
            abort();
    } catch (const PxaFormatException &) {
        // the only way to refuse a file
    }
    return 0;
}
