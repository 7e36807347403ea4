/*
 * Holds what the author has entered, checks it and turns it into fields for the server. Faults
 * stay hidden until isValid is first called; from then on each edit makes them show anew. Forms
 * fill the entries with take and read them back with writtenFields.
 */
#include "ArtworkEntries.h"

ArtworkEntries::ArtworkEntries(QObject *parent)
    : PageObject(parent)
{
    // take does not emit this signal, so filling in the published values does not count as an
    // edit.
    connect(this, &ArtworkEntries::edited, this, [this] { m_isEdited = true; });
    connect(this, &ArtworkEntries::edited, this, &ArtworkEntries::faultsChanged);
}

void ArtworkEntries::take(const ArtworkSummary &artwork)
{
    // An empty title leaves the present one in place.
    if (!artwork.title.isEmpty())
        m_title = artwork.title;
    m_description = artwork.description.value_or(QString());
    m_price = QString::number(std::clamp(artwork.downloadPrice, 0, highestDownloadPrice));
    m_allowsDownload = artwork.allowDownload;
    m_allowsBlueprint = artwork.allowBlueprint;
    m_allowsColoring = artwork.allowColoring;
    m_allowsRepost = artwork.allowRepost;
}

QString ArtworkEntries::titleFault() const
{
    const QString title = m_title.trimmed();
    // Code points are counted, so a single emoji is one character although QString stores it as
    // two units.
    if (!m_wasChecked || title.toUcs4().size() > 1)
        return {};
    return title.isEmpty() ? "publishFieldTitleRequired" : "publishFieldTitleMin";
}

QString ArtworkEntries::priceFault() const
{
    bool isNumber = false;
    const int price = m_price.trimmed().toInt(&isNumber);
    const bool isFine = isNumber && price >= 0 && price <= highestDownloadPrice;
    // The price matters only if downloads are allowed and the work is not derived. Otherwise even
    // "abc" is no fault.
    return !m_wasChecked || !m_allowsDownload || isDerived() || isFine ? "" : "publishDownloadPriceInvalid";
}

bool ArtworkEntries::isValid()
{
    // Has to be set first, as both fault methods report nothing before it.
    m_wasChecked = true;
    emit faultsChanged();
    return titleFault().isEmpty() && priceFault().isEmpty();
}

QJsonObject ArtworkEntries::writtenFields() const
{
    return {{"title", m_title.trimmed()},
            {"description", m_description.trimmed()},
            {"allow_download", m_allowsDownload},
            {"download_price", downloadPriceToSend(m_allowsDownload, isDerived(), m_price)},
            {"allow_blueprint", m_allowsBlueprint},
            {"allow_coloring", m_allowsColoring},
            {"allow_repost", m_allowsRepost}};
}
