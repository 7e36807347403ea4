#pragma once

#include "components/pages/PersonalObject.h"

#include <QJsonObject>
#include <QSet>

/// What users change about themselves on the page of their profile itself: the pictures and the gender. The fields have
/// the names that the server gives them in its list of limits, such as "bgImage".
class ProfileEditor : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    /// Their subjects are the names of fields.
    Q_PROPERTY(PageAction *picking MEMBER picking CONSTANT)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)
    Q_PROPERTY(bool uploading READ isUploading NOTIFY changed)
    /// The keys of the texts that tell why a field has not changed, by the names of the fields.
    Q_PROPERTY(QVariantMap faults READ faults NOTIFY changed)
    /// The fields whose picture waits to be sent again.
    Q_PROPERTY(QStringList unsentPictures READ unsentPictures NOTIFY changed)

public:
    explicit ProfileEditor(QObject *parent = nullptr);

    void componentComplete() override { learnLimits(); }

    bool isUploading() const;
    const QVariantMap &faults() const { return m_faults; }
    QStringList unsentPictures() const { return m_pictures.keys(); }

    PageAction *const picking = new PageAction(this);
    PageAction *const saving = new PageAction(this);

    /// Asks the server which fields may change now. Until it answers, all may.
    Q_INVOKABLE void learnLimits();
    /// Tells beside the field when it may not.
    Q_INVOKABLE bool mayChange(const QString &field);

    Q_INVOKABLE void saveGender(const QString &name);
    /// Lets the user choose a file.
    Q_INVOKABLE void pickPicture(const QString &field);
    /// Keeps the picture until the server has it.
    Q_INVOKABLE void savePicture(const QString &field, const QByteArray &picture);
    Q_INVOKABLE void sendPictureAgain(const QString &field) { savePicture(field, m_pictures.value(field)); }

signals:
    void changed();
    void picturePicked(const QString &field, const QByteArray &file);

protected:
    void forgetUser() override;

private:
    void tell(const QString &field, const QString &textKey);
    /// Fails only when the page, which tells why, has closed meanwhile.
    [[nodiscard]] QCoro::Task<> save(QString field, QCoro::Task<QJsonObject> request, QString thanks);
    [[nodiscard]] QCoro::Task<QJsonObject> sendPicture(QString field, QByteArray picture);

    QSet<QString> m_lockedFields;
    QVariantMap m_faults;
    QMap<QString, QByteArray> m_pictures;
};
