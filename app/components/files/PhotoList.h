#pragma once

#include "api/artworks/PhotoImage.h"
#include "components/files/PickedImage.h"
#include "components/lists/ListRows.h"
#include "core/sharing/UsesSharedObjects.h"

#include <QCoro/QCoroTask>
#include <QFuture>
#include <QImage>

/// A photo that the user has chosen, or one that the server has already.
struct AttachedPhoto {
    Q_GADGET
    /// Small. Null for one that has to be fetched from its address.
    Q_PROPERTY(QImage picture MEMBER picture)
    Q_PROPERTY(QString address READ address)

public:
    int id = 0;
    PickedImage file;
    QImage picture;
    /// Without an address until the server has it.
    PhotoImage sent;

    /// Only of one without a picture.
    QString address() const { return picture.isNull() ? sent.url : QString(); }

    bool operator==(const AttachedPhoto &other) const { return id == other.id && sent == other.sent; }
};

/// The photos that go along with what a form sends. Others get their pixels alone, see photoToSend. A PhotoGrid shows
/// them.
class PhotoList : public ListRows, public UsesSharedObjects {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT

    Q_PROPERTY(int count READ count NOTIFY changed)
    Q_PROPERTY(int most MEMBER m_most NOTIFY changed)
    /// The user is choosing photos, or they are being read.
    Q_PROPERTY(bool isAdding READ isAdding NOTIFY changed)
    /// The user has made them others than the server knows.
    Q_PROPERTY(bool isChanged READ isChanged NOTIFY changed)
    /// Which one is on its way to the server, from 1 on, or 0; and how much of it is there, from 0 to 1.
    Q_PROPERTY(int sendingNumber MEMBER m_sendingNumber NOTIFY sendingChanged)
    Q_PROPERTY(double sentPart MEMBER m_sentPart NOTIFY sendingChanged)

public:
    explicit PhotoList(QObject *parent = nullptr);

    int count() const { return rowCount(); }
    bool isAdding() const { return m_adding.isRunning(); }
    bool isChanged() const { return m_isChanged; }

    /// Begins with those that the server has.
    void show(const QList<PhotoImage> &photos);
    /// The server knows them as they are now.
    void settle();

    /// Lets the user choose some, and takes as many as there is room for.
    Q_INVOKABLE void add();
    Q_INVOKABLE void remove(int row);
    Q_INVOKABLE void move(int from, int to);

    /// Sends those that the server lacks, one after another, and returns all. After a failure only the rest is sent
    /// again. See uploadFile for the scene.
    [[nodiscard]] QCoro::Task<QList<PhotoImage>> send(QByteArray scene);

signals:
    void changed();
    void sendingChanged();

private:
    [[nodiscard]] QCoro::Task<> pick();
    void change(const QVariantList &photos);
    QVariantList photos() const;
    void tellSending(int number, double part);

    int m_most = 9;
    int m_lastId = 0;
    /// Ends when the photos that are being added are there.
    QFuture<void> m_adding;
    bool m_isChanged = false;
    int m_sendingNumber = 0;
    double m_sentPart = 0;
};
