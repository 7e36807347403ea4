#include "Workbook.h"

#include <QXmlStreamReader>
#include <memory>
#include <zip.h>

/// Of one unpacked part. No list of beads comes near it, and an evil one shall not take minutes.
static constexpr qsizetype mostBytes = 16 << 20;

/// Whether a part can be read in a moment: Qt is slow with elements that lie deep in others, and compares all
/// attributes of an element with each other.
static bool isQuickToRead(QByteArrayView part)
{
    int depth = 0;
    int deepest = 0;
    int attributes = 0;
    qint64 comparisons = 0;
    char before = 0;
    for (const char letter : part) {
        if (letter == '<')
            attributes = 0;
        else if (letter == '=')
            comparisons += attributes++;
        else if (before == '<')
            depth += letter == '/' ? -1 : 1;
        else if (letter == '>' && QByteArrayView("/?-]").contains(before)) // the end of what has no end tag
            --depth;
        deepest = std::max(deepest, depth);
        before = letter;
    }
    return deepest < 1000 && comparisons < 100'000'000;
}

namespace {

/// Files packed into one that lies in memory.
class Archive {
public:
    explicit Archive(const QByteArray &bytes)
    {
        zip_source_t *source = zip_source_buffer_create(bytes.constData(), zip_uint64_t(bytes.size()), 0, nullptr);
        m_zip.reset(zip_open_from_source(source, ZIP_RDONLY, nullptr));
        if (!m_zip)
            zip_source_free(source);
    }

    QStringList names() const
    {
        QStringList names;
        const zip_int64_t count = m_zip ? zip_get_num_entries(m_zip.get(), 0) : 0;
        for (zip_int64_t i = 0; i < count; ++i)
            names += zip_get_name(m_zip.get(), zip_uint64_t(i), 0);
        return names;
    }

    /// Nothing for a part that is missing, damaged or too much to read. The archive may tell a wrong size.
    QByteArray read(const QString &name) const
    {
        const std::unique_ptr<zip_file_t, int (*)(zip_file_t *)> file(
            zip_fopen(m_zip.get(), name.toUtf8().constData(), 0), zip_fclose);
        QByteArray content;
        QByteArray piece(1 << 16, Qt::Uninitialized);
        zip_int64_t size = file ? 1 : 0;
        while (size > 0 && content.size() <= mostBytes) {
            size = zip_fread(file.get(), piece.data(), zip_uint64_t(piece.size()));
            content.append(piece.constData(), std::max<zip_int64_t>(size, 0));
        }
        return size == 0 && isQuickToRead(content) ? content : QByteArray();
    }

private:
    std::unique_ptr<zip_t, void (*)(zip_t *)> m_zip{nullptr, zip_discard};
};

} // namespace

/// Goes on to the next element, whatever it lies in. Stops at texts that the file declares for itself: no spreadsheet
/// program writes any, and a few lines of them can unfold to gigabytes.
static bool findElement(QXmlStreamReader &xml)
{
    while (!xml.atEnd()) {
        const auto token = xml.readNext();
        if (token == QXmlStreamReader::DTD)
            xml.raiseError("declarations");
        if (token == QXmlStreamReader::StartElement)
            return true;
    }
    return false;
}

/// What stands in all elements of a name within the present one. That may be several: each run of letters in a colour
/// of its own, but not the help for reading them aloud.
static QString textIn(QXmlStreamReader &xml, QStringView name)
{
    QString text;
    int depth = 1;
    int textDepth = 0;
    while (depth > 0 && !xml.atEnd()) {
        xml.readNext();
        if (xml.isStartElement() && xml.name() == u"rPh") {
            xml.skipCurrentElement();
        } else if (xml.isStartElement()) {
            ++depth;
            if (xml.name() == name)
                textDepth = depth;
        } else if (xml.isEndElement()) {
            if (depth-- == textDepth)
                textDepth = 0;
        } else if (textDepth > 0) {
            text += xml.text();
        }
    }
    return text.trimmed();
}

static QStringList sharedTexts(const QByteArray &part)
{
    QStringList texts;
    QXmlStreamReader xml(part);
    xml.setNamespaceProcessing(false); // thousands of them would make it slow
    while (findElement(xml)) {
        if (xml.name() == u"si")
            texts += textIn(xml, u"t");
    }
    return texts;
}

/// That of "AB12" is 27. A cell without a reference stands behind the one before it.
static int columnOf(QStringView reference, int before)
{
    int column = 0;
    for (const QChar letter : reference) {
        const char16_t capital = letter.toUpper().unicode(); // some programs write "b2"
        if (capital < u'A' || capital > u'Z' || column > mostColumns)
            break;
        column = column * 26 + capital - u'A' + 1;
    }
    return column > 0 ? column - 1 : before + 1;
}

static Table tableOfSheet(const QByteArray &part, const QStringList &shared)
{
    Table table;
    qsizetype letters = 0; // thousands of cells may show the same long text
    int column = -1;
    QXmlStreamReader xml(part);
    xml.setNamespaceProcessing(false); // thousands of them would make it slow
    while (findElement(xml)) {
        if (xml.name() == u"row") {
            table += TableRow();
            column = -1;
        } else if (xml.name() == u"c" && !table.isEmpty()) {
            const QString type = xml.attributes().value("t").toString();
            column = columnOf(xml.attributes().value("r"), column);
            QString text = textIn(xml, type == "inlineStr" ? u"t" : u"v");
            if (type == "s")
                text = shared.value(text.isEmpty() ? -1 : text.toInt());
            letters += text.size();
            if (letters > mostBytes)
                return {};
            if (!text.isEmpty() && column < mostColumns)
                table.last().insert(column, text);
        }
    }
    return xml.hasError() ? Table() : table;
}

bool isWorkbook(QByteArrayView file) { return file.startsWith("PK\3\4"); }

Table tableOfWorkbook(const QByteArray &file)
{
    const Archive archive(file);
    QStringList sheets = archive.names();
    sheets.removeIf([](const QString &name) { return !name.startsWith("xl/worksheets/") || !name.endsWith(".xml"); });
    if (sheets.isEmpty())
        return {};
    const auto first = std::ranges::find_if(sheets, [](const QString &name) { return name.endsWith("sheet1.xml"); });
    const QString sheet = first == sheets.end() ? std::ranges::min(sheets) : *first;
    return tableOfSheet(archive.read(sheet), sharedTexts(archive.read("xl/sharedStrings.xml")));
}
