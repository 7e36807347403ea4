/*
 * Reads the licences from the program's resources, and makes paragraphs of their texts.
 */
#include "Licences.h"

#include "core/files/SafeFile.h"
#include "core/record/ListPage.h"

#include <QJsonDocument>
#include <QRegularExpression>

// A file without a value counts as empty, which makes an empty list of licences.
static QByteArray readLicenceFile(const QString &name) { return readFile(":/assets/licences/" + name).value_or(""); }

QVariantList Licences::all()
{
    const QJsonArray list = QJsonDocument::fromJson(readLicenceFile("licences.json")).array();
    QVariantList licences;
    for (const Licence &licence : readIntactRecords<Licence>(list))
        licences << QVariant::fromValue(licence);
    return licences;
}

QStringList Licences::textOf(const QString &file)
{
    static const QRegularExpression emptyLines("\\n\\s*\\n");
    // The files have lines of their own, which would break sentences in a narrow window.
    static const QRegularExpression brokenSentence(
        "(?<=[^\\n]{44}[a-zA-Z,;)\"])\\n[ \\t]*(?!Copyright)(?=[a-zA-Z(\"])");
    QString text = QString::fromUtf8(readLicenceFile(file)).trimmed();
    // Joins only after lines of at least 45 characters, so short headings stay apart. An empty
    // line is never joined, and still separates paragraphs.
    return text.replace(brokenSentence, " ").split(emptyLines);
}
