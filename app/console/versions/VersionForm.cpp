/*
 * Edits the version record of a channel or makes one. catchUp fetches the server's records and
 * brings the one that is meant into the form and into m_present. save relies on that: with a
 * present record it changes this one by its id, without one it posts a new one. m_sent and m_ownId
 * remember an own attempt to make a record, so that one found later can be told from one that
 * somebody else made.
 */
#include "VersionForm.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "console/versions/AppVersions.h"

#include <QVersionNumber>

static constexpr Endpoint<1> single{"/api/version/manage/*"};

static constexpr qint64 highestCode = (qint64(1) << 53) - 1; // what JSON holds exactly

VersionForm::VersionForm(QObject *parent)
    : ServiceForm({textValue("channel", required("adminVersionChannelRequired")),
                   textValue("version_name", required("adminVersionNameRequired")),
                   numberValue("version_code", 0, highestCode), textValue("min_version_name"),
                   numberValue("min_version_code", 0, highestCode), textValue("download_url"), textValue("update_log"),
                   choiceValue("force_update", 0), choiceValue("status", 1)},
                  parent)
{
}

void VersionForm::setVersion(const QVariant &version)
{
    if (!version.canConvert<AppVersionRecord>())
        return;
    m_edited = version.value<AppVersionRecord>();
    begin(*m_edited);
}

QCoro::Task<> VersionForm::catchUp()
{
    // The form may be destroyed while the request runs, so no member is touched after the wait
    // until self has been checked.
    const QPointer self(this);
    const QList<AppVersionRecord> all = co_await AppVersions::fetchAll(shared<HttpClient>());
    if (!self)
        co_return;
    // A record being edited is sought by its id, so it is found even if its channel has been
    // renamed. For a new one the typed channel counts, and "Beta" finds "beta".
    const auto isMeant = [this](const AppVersionRecord &version) {
        return m_edited ? version.id == m_edited->id
                        : version.channel.compare(text("channel"), Qt::CaseInsensitive) == 0;
    };
    const auto found = std::ranges::find_if(all, isMeant);
    if (found != all.end()) {
        // The same channel and name as sent mean that the own post did arrive though its answer
        // was lost. With its id in m_ownId, isOfOthers no longer takes the record for a
        // stranger's.
        if (found->channel == m_sent["channel"].toString() && found->versionName == m_sent["version_name"].toString())
            m_ownId = found->id;
        m_present = *found;
        set("channel", found->channel);
        begin(*found);
        for (const char *code : {"version_code", "min_version_code"}) {
            if (text(code).isEmpty())
                set(code, "0"); // which an emptied one becomes
        }
    } else if (m_edited) {
        throw Failure("The version is gone", "adminGoneMeanwhile");
    } else if (std::exchange(m_present, {})) { // he has turned to another channel
        // The exchange has emptied m_present, so this runs only if a record had been found before.
        // Otherwise what the user has typed stays.
        begin({{"channel", ""},
               {"version_name", ""},
               {"version_code", ""},
               {"min_version_name", ""},
               {"min_version_code", ""},
               {"download_url", ""},
               {"update_log", ""},
               {"force_update", 0},
               {"status", 1}});
    }
}

QJsonObject VersionForm::body() const
{
    QJsonObject body = written();
    // toInteger gives 0 for anything that is not a whole number, so both codes go out as numbers.
    for (const char *code : {"version_code", "min_version_code"})
        body[QLatin1String(code)] = body[QLatin1String(code)].toInteger();
    body["min_version_name"] = text("min_version_name");
    return body;
}

bool VersionForm::locksEverybodyOut() const
{
    const QJsonObject body = this->body();
    // Normalizing drops zeros at the end. Without it 1.2 would rank below 1.2.0, and a least
    // version of 1.2.0 would seem to lock out 1.2.
    const auto newest = QVersionNumber::fromString(text("version_name")).normalized();
    const auto oldest = QVersionNumber::fromString(text("min_version_name")).normalized();
    // A least code of 5 with a version code of 4 locks out, and so does a least name of 2.0 with a
    // version name of 1.9. A version name that yields no number is not compared.
    return body["status"] == 1
        && (body["min_version_code"].toInteger() > body["version_code"].toInteger()
            || (!newest.isNull() && oldest > newest));
}

QVariantMap VersionForm::questionValues() const
{
    // isNew goes by m_present, not by m_edited: a new form whose channel has a record already will
    // change that record.
    return {{"isNew", !m_present},
            {"channel", text("channel")},
            {"locksOut", locksEverybodyOut()},
            {"isTaken", !m_edited && isOfOthers()}};
}

QCoro::Task<> VersionForm::save()
{
    QJsonObject body = this->body();
    if (m_present) {
        body.remove("channel"); // which stays
        co_await shared<HttpClient>().putApi(single.of({m_present->id}), body);
    } else {
        const QPointer self(this);
        // Stored before the request, since catchUp needs it for its comparison if the answer never
        // comes.
        m_sent = body;
        try {
            const QJsonObject made = co_await shared<HttpClient>().postApi(ApiPath::versionManage, body);
            if (self) {
                m_present = readRecord<AppVersionRecord>(made);
                m_ownId = m_present->id;
            }
        } catch (const ApiException &error) {
            // Only a lost answer leaves it open whether the record was made, so only then m_sent
            // stays.
            if (self && !isAnswerLost(error))
                m_sent = {}; // a colleague may have made the same
            throw;
        }
    }
}

QString VersionForm::thanks(const QVariant &) const
{
    // After a lost answer the next save goes out as a change, yet the user still reads that the
    // version was created, because m_ownId matches the record found.
    return isOfOthers() ? "adminVersionUpdatedMsg" : "adminVersionCreatedMsg";
}
