#include "SettingsText.h"

#include <QStringDecoder>

static const QString header = QStringLiteral("[General]");
/// What stands for a list without texts. A text that begins with this sign has it twice.
static const QString noTexts = QStringLiteral("@Invalid()");

static bool isHexDigit(QChar letter) { return QString("0123456789abcdefABCDEF").contains(letter); }

/// Reads a code such as "e9" at the place, which moves behind it.
static QChar readCode(const QString &text, qsizetype &place, qsizetype most)
{
    const qsizetype start = place;
    while (place < text.size() && place - start < most && isHexDigit(text[place]))
        ++place;
    return QChar(char16_t(text.mid(start, place - start).toUInt(nullptr, 16)));
}

/// Letters other than those of usual names have a code: "%20" or "%U732B".
static QString readKey(const QString &written)
{
    QString key;
    for (qsizetype i = 0; i < written.size();) {
        const QChar letter = written[i++];
        if (letter == '%' && i < written.size()) {
            const bool isLong = written[i] == 'U';
            i += isLong;
            key += readCode(written, i, isLong ? 4 : 2);
        } else {
            key += letter == '\\' ? QChar('/') : letter;
        }
    }
    return key;
}

static QString writeKey(const QString &key)
{
    QString written;
    for (const QChar letter : key) {
        const char16_t code = letter.unicode();
        if (code < 0x80 && (letter.isLetterOrNumber() || letter == '_' || letter == '-' || letter == '.'))
            written += letter;
        else
            written += (code > 0xff ? QString("%U%1") : QString("%%1")).arg(code, code > 0xff ? 4 : 2, 16, QChar('0'));
    }
    return written;
}

static QStringList readTexts(const QString &written, bool &isDamaged)
{
    static const QMap<QChar, QChar> codes{{'a', '\a'}, {'b', '\b'}, {'f', '\f'}, {'n', '\n'},
                                          {'r', '\r'}, {'t', '\t'}, {'v', '\v'}, {'0', QChar(0)}};
    QStringList texts{""};
    bool isQuoted = false;
    qsizetype end = 0; // blanks behind it stand outside of the quotes and mean nothing
    const auto endText = [&] {
        QString &text = texts.last();
        text.truncate(end);
        if (text.startsWith("@@"))
            text.remove(0, 1);
        end = 0;
    };
    if (written == noTexts)
        return {};
    for (qsizetype i = 0; i < written.size();) {
        QString &text = texts.last();
        const QChar letter = written[i++];
        if (letter == '"') {
            isQuoted = !isQuoted;
        } else if (letter == ',' && !isQuoted) {
            endText();
            texts += "";
            continue;
        } else if (letter == '\\' && i < written.size()) {
            const QChar code = written[i++];
            text += code == 'x' ? readCode(written, i, written.size()) : codes.value(code, code);
        } else if (isQuoted || !text.isEmpty() || letter != ' ') {
            text += letter;
            if (!isQuoted && letter == ' ')
                continue;
        }
        end = text.size();
    }
    isDamaged |= isQuoted;
    endText();
    return texts;
}

static QString writeText(QString text)
{
    if (text.startsWith('@'))
        text.prepend('@');
    QString written = "\"";
    bool followsCode = false;
    for (const QChar letter : text) {
        // A code ends where no digit follows.
        followsCode = letter < ' ' || (followsCode && isHexDigit(letter));
        if (followsCode)
            written += "\\x" + QString::number(letter.unicode(), 16);
        else if (letter == '"' || letter == '\\')
            written += QString("\\") + letter;
        else
            written += letter;
    }
    return written + '"';
}

SettingsText readSettings(const QByteArray &text)
{
    SettingsText result;
    QStringDecoder decoder(QStringDecoder::Utf8);
    const QString decoded = decoder(text);
    result.isDamaged = decoder.hasError() || decoded.contains(QChar(0));
    QString group;
    for (const QString &whole : decoded.split('\n')) {
        const QString line = whole.trimmed();
        const qsizetype equals = line.indexOf('=');
        if (line.startsWith('[') && line.endsWith(']'))
            group = line == header ? QString() : readKey(line.mid(1, line.size() - 2)) + '/';
        else if (equals > 0)
            result.settings[group + readKey(line.left(equals).trimmed())] =
                readTexts(line.mid(equals + 1).trimmed(), result.isDamaged);
        else if (!line.isEmpty() && !line.startsWith(';'))
            result.isDamaged = true;
    }
    return result;
}

QByteArray writeSettings(const Settings &settings)
{
    QString text = header + '\n';
    for (auto setting = settings.begin(); setting != settings.end(); ++setting) {
        QStringList texts;
        for (const QString &part : setting.value())
            texts += writeText(part);
        text += writeKey(setting.key()) + '=' + (texts.isEmpty() ? noTexts : texts.join(", ")) + '\n';
    }
    return text.toUtf8();
}
