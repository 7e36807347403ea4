/*
 * Saves the gender and the pictures straight from the profile page. Both go through save(), which
 * clears the old fault, waits for the request, has the returned user shown and asks for the limits
 * again. A picture stays in m_pictures from savePicture() until save() succeeds, so that it can be
 * sent again. mayChange() answers from what learnLimits() last stored, without asking the server.
 */
#include "ProfileEditor.h"

#include "account/profile/SavedUser.h"
#include "api/account/AccountApi.h"
#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"
#include "api/uploads/FileUpload.h"
#include "components/files/PlatformImageService.h"
#include "core/tasks/Logged.h"
#include "core/tasks/RunAlone.h"

namespace {

/// The texts for fields that changed too often.
const QHash<QString, QString> limitTexts{{"nickname", "apiNicknameLimitExceeded"},
                                         {"gender", "apiGenderLimitExceeded"},
                                         {"bgImage", "apiBgImageLimitExceeded"}};

/// How the server calls a picture when it is sent.
const QHash<QString, QString> sentNames{{"avatar", "avatar"}, {"bgImage", "bg_image"}};

// A limit without canChange counts as open, and of two limits for one field the later one wins.
QSet<QString> lockedAmong(const QJsonArray &limits)
{
    QSet<QString> locked;
    for (const QJsonValue limit : limits) {
        const QString field = limit["field"].toString();
        if (limit["canChange"].toBool(true))
            locked.remove(field);
        else
            locked.insert(field);
    }
    return locked;
}

} // namespace

ProfileEditor::ProfileEditor(QObject *parent)
    : PersonalObject(parent)
{
    // uploading is derived from the subjects of saving, so QML has to read it again when they
    // change.
    connect(saving, &PageAction::changed, this, &ProfileEditor::changed);
}

void ProfileEditor::forgetUser()
{
    // An unsent picture of the user before must not go to the account of the next one.
    m_pictures.clear();
    m_faults.clear();
    m_lockedFields.clear();
    emit changed();
    if (shared<AuthNotifier>().state().user)
        learnLimits();
}

void ProfileEditor::learnLimits()
{
    // It captures nothing, because the coroutine outlives the lambda and would lose its captures,
    // while parameters are copied into the coroutine.
    const auto learn = [](QPointer<ProfileEditor> self) -> QCoro::Task<> {
        try {
            const QJsonArray limits = co_await self->shared<AccountApi>().profileLimits();
            if (self)
                self->m_lockedFields = lockedAmong(limits);
        } catch (const Failure &) {
            // The server still refuses what may not change.
        }
    };
    runAlone(learn(this));
}

bool ProfileEditor::mayChange(const QString &field)
{
    const bool isLocked = m_lockedFields.contains(field);
    // A locked "bgImage" gets apiBgImageLimitExceeded. An open field without an unsent picture
    // gets an empty text, which removes an old fault.
    if (isLocked || !m_pictures.contains(field)) // else it still tells why that picture was not sent
        tell(field, isLocked ? limitTexts.value(field) : QString());
    return !isLocked;
}

bool ProfileEditor::isUploading() const
{
    // Saving the gender does not count, since "gender" is not in sentNames.
    return std::ranges::any_of(saving->subjects(),
                               [](const QVariant &field) { return sentNames.contains(field.toString()); });
}

void ProfileEditor::tell(const QString &field, const QString &textKey)
{
    if (textKey.isEmpty())
        m_faults.remove(field);
    else
        m_faults[field] = textKey;
    emit changed();
}

void ProfileEditor::saveGender(const QString &name)
{
    const int code = codeOf(valueNamed<Gender>(name).value_or(Gender::unknown));
    saving->runFor("gender", [=, this] {
        return save("gender", shared<AccountApi>().updateProfile({{"gender", code}}), "profileUpdateSuccess");
    });
}

void ProfileEditor::pickPicture(const QString &field)
{
    if (picking->isRunning()) // the file dialog is open
        return;
    picking->runFor(
        field, [this] { return shared<PlatformImageService>().pickImageDataFromGallery(); },
        [=, this](const std::optional<PickedImage> &image) {
            if (image)
                emit picturePicked(field, image->bytes);
        });
}

void ProfileEditor::savePicture(const QString &field, const QByteArray &picture)
{
    // One upload at a time, for both pictures together.
    if (isUploading())
        return;
    m_pictures[field] = picture;
    saving->runFor(field, [=, this] {
        return save(field, logged(QString("Profile %1 upload failed:").arg(field), sendPicture(field, picture)),
                    "profileUploadSuccess");
    });
}

QCoro::Task<QJsonObject> ProfileEditor::sendPicture(QString field, QByteArray picture)
{
    auto &accounts = shared<AccountApi>(); // the page may close meanwhile
    const QString name = sentNames.value(field);
    // A "bgImage" is uploaded as "bg_image.png", and the profile then gets its URL under
    // "bg_image".
    const PhotoImage image = co_await uploadFile(shared<HttpClient>(), picture, name + ".png", name.toUtf8());
    const QJsonObject answer = co_await accounts.updateProfile({{name, image.url}});
    co_return answer;
}

QCoro::Task<> ProfileEditor::save(QString field, QCoro::Task<QJsonObject> request, QString thanks)
{
    const QPointer self(this);
    tell(field, {});
    try {
        co_await showSavedUser(shared<AuthNotifier>(), std::move(request));
    } catch (const Failure &error) {
        if (!self)
            throw;
        tell(field, error.textKey());
        co_return;
    }
    if (!self)
        co_return;
    m_pictures.remove(field);
    emit changed();
    // This change may have used up what the server allows.
    learnLimits();
    // Named in full because the tell() of this class hides the one of PageObject.
    PageObject::tell(thanks);
}
