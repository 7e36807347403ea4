/*
 * Fetches the list of fonts from the server and makes single fonts usable for drawing. load()
 * tries the family names known already, then the file in the cache folder, then a download, and
 * add() decides in both latter cases whether the bytes are a font. What add() accepts enters
 * m_families, from which familyOf() answers.
 */
#include "PixelFonts.h"

#include "api/address/ApiPath.h"
#include "api/address/SiteAddresses.h"
#include "api/client/FindProxy.h"
#include "api/client/HttpClient.h"
#include "components/fonts/FontChange.h"
#include "components/pictures/PictureDownload.h"
#include "core/files/SafeFile.h"
#include "core/tasks/InBackground.h"

#include <QCoro/QCoroSignal>
#include <QFontDatabase>
#include <QPointer>
#include <QRegularExpression>
#include <QtEndian>

PixelFonts::PixelFonts(HttpClient &client, const QDir &cache, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_folder(cache.filePath("font_cache"))
    , m_list([this] { return fetchList(); })
{
}

QCoro::Task<QVariant> PixelFonts::fetchList()
{
    const QJsonObject answer = co_await m_client.getApi(ApiPath::fontList);
    const QJsonValue list = answer.contains("list") ? answer["list"] : answer["data"];
    auto fonts = FieldForm<QList<PixelFont>>::read(list.toArray());
    // The id 0 stands for the font of the system, which m_families holds from the start.
    fonts.removeIf([](const PixelFont &font) { return font.id == 0; });
    co_return FieldForm<QList<PixelFont>>::show(fonts);
}

/// The server chooses the name, but never the folder.
static QString fileNameOf(const PixelFont &font)
{
    static const QRegularExpression folders(R"(^.*[/\\])", QRegularExpression::DotMatchesEverythingOption);
    static const QRegularExpression unsafe(R"([^\w.-])");
    constexpr int longest = 100;
    QString name = font.fileName;
    // The greedy pattern cuts up to the last slash of either kind: for the id 7, "a/b\My Font.ttf"
    // becomes "7_My_Font.ttf". The id keeps fonts with equal names apart.
    name.remove(folders).replace(unsafe, "_");
    // Cutting from the left keeps the extension.
    return QString("%1_%2").arg(font.id).arg(name.right(longest));
}

QCoro::Task<bool> PixelFonts::load(PixelFont font)
{
    if (m_families.contains(font.id))
        co_return true;
    const QPointer self(this);
    const QString path = m_folder.filePath(fileNameOf(font));
    const auto stored = co_await inBackground([path] { return readFile(path).value_or(QByteArray()); });
    if (!self)
        co_return false;
    // A file that is absent was read as empty bytes, which add() refuses, so the download follows.
    if (add(font.id, stored))
        co_return true;

    const QByteArray data = co_await download(font.fileUrl);
    if (!self || !add(font.id, data)) {
        qInfo("FontService: failed to load font %d", font.id);
        co_return false;
    }
    // Only bytes that add() has accepted are kept. Nothing below uses a member, so self needs no
    // further look.
    const bool isKept =
        co_await inBackground([path, data] { return QFileInfo(path).dir().mkpath(".") && replaceFile(path, data); });
    if (!isKept)
        qInfo("The font %d will be downloaded again", font.id);
    co_return true;
}

QCoro::Task<QByteArray> PixelFonts::download(QString address)
{
    if (!isProtected(QUrl(address))) // a changed font can attack whatever draws it
        co_return {};
    co_await findProxy(m_network, QUrl(address));
    PictureDownload download(m_network, {QUrl(address), {}});
    // A download that has finished already would not emit the signal again, and the wait would not
    // end.
    if (!download.isFinished())
        co_await qCoro(&download, &PictureDownload::finished);
    co_return download.data();
}

/// Whether all tables that a font lists lie within it. On Windows, Qt 6.4 follows them without a look (CVE-2023-43114).
static bool isWhole(const QByteArray &font)
{
    bool isInside = true;
    const auto number = [&](qint64 place) -> qint64 {
        // Once one read has failed, each later one gives 0 and isInside stays false, which ends
        // both loops.
        isInside = isInside && place + 4 <= font.size();
        return isInside ? qFromBigEndian<quint32>(font.constData() + place) : 0;
    };
    const bool isCollection = font.startsWith("ttcf");
    const qint64 fonts = isCollection ? number(8) : 1;
    for (qint64 i = 0; isInside && i < fonts; ++i) {
        const qint64 start = isCollection ? number(12 + 4 * i) : 0;
        // The count of tables is the upper half of these four bytes: 0x000A0080 gives 10.
        const qint64 tables = number(start + 4) >> 16;
        for (qint64 table = start + 12; isInside && table < start + 12 + 16 * tables; table += 16) {
            // The sum has 64 bits, so 0xFFFFFFF0 + 0x20 stays beyond the end; in 32 bits it would
            // wrap to 16 and pass.
            const qint64 end = number(table + 8) + number(table + 12);
            isInside = isInside && end <= font.size();
        }
    }
    return isInside;
}

bool PixelFonts::add(int id, const QByteArray &data)
{
    if (!isWhole(data))
        return false;
    int added = -1;
    changeFonts([&] { added = QFontDatabase::addApplicationFontFromData(data); });
    // A refused font leaves -1 here, which has no families, so the name is empty.
    const QString family = QFontDatabase::applicationFontFamilies(added).value(0);
    if (!family.isEmpty())
        m_families.insert(id, family);
    return !family.isEmpty();
}
