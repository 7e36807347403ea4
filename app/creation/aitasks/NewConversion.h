#pragma once

#include "ai/jobs/AiRequest.h"
#include "components/pages/PersonalObject.h"

#include <QImage>

/// A photo that the AI is to redraw, and how.
class NewConversion : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool hasPhoto READ hasPhoto NOTIFY changed)
    /// The part of it that has the shape of the pattern, as the AI gets it.
    Q_PROPERTY(QImage photo READ photo NOTIFY changed)
    /// Of the whole photo, in pixels.
    Q_PROPERTY(QSize photoSize READ photoSize NOTIFY changed)
    Q_PROPERTY(PageAction *choosing MEMBER choosing CONSTANT)

    /// The beads along the longer side.
    Q_PROPERTY(int boardSize READ boardSize WRITE setBoardSize NOTIFY changed)
    /// Else the pattern is square.
    Q_PROPERTY(bool keepsShape MEMBER m_keepsShape NOTIFY changed)
    /// In beads.
    Q_PROPERTY(QSize size READ size NOTIFY changed)
    /// The better model draws it.
    Q_PROPERTY(bool isPro MEMBER m_isPro NOTIFY changed)
    /// What that model looks at most: "subject" or "scenery".
    Q_PROPERTY(QString theme MEMBER m_theme NOTIFY changed)
    /// In credits.
    Q_PROPERTY(int cost READ cost NOTIFY changed)
    /// What the better model takes.
    Q_PROPERTY(int proCost READ proCost NOTIFY changed)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    using PersonalObject::PersonalObject;

    bool hasPhoto() const { return !m_photo.image.isNull(); }
    QImage photo() const;
    QSize photoSize() const { return m_photo.image.size(); }
    int boardSize() const { return m_boardSize; }
    void setBoardSize(int boardSize);
    QSize size() const;
    int cost() const;
    int proCost() const;

    PageAction *const choosing = new PageAction(this);
    /// Lets the user choose a photo.
    Q_INVOKABLE void choose();
    /// Lets him cut it.
    Q_INVOKABLE void crop();

    PageAction *const sending = new PageAction(this);
    /// Gives it to the server, or lets it wait.
    Q_INVOKABLE void send();

signals:
    void changed();
    void sent();

protected:
    void forgetUser() override;

private:
    struct Photo {
        /// In full size, so that a small part of it is still sharp.
        QByteArray file;
        QImage image;
    };
    [[nodiscard]] QCoro::Task<QByteArray> askForFile();
    [[nodiscard]] QCoro::Task<QByteArray> askForCut();
    /// Answers whether it waits, or nothing when the account has too few credits.
    [[nodiscard]] QCoro::Task<std::optional<bool>> submit(ImageToPixel request);
    [[nodiscard]] QCoro::Task<> sendWithMoreCredits();
    void take(const std::function<QCoro::Task<QByteArray>()> &ask);

    Photo m_photo;
    int m_boardSize = 52;
    bool m_keepsShape = false;
    bool m_isPro = false;
    QString m_theme = "subject";
};
