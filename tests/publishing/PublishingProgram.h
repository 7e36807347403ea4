/*
 * Gives the publishing tests a running program whose library already holds the finished pattern
 * "cat". A test opens a form, by the route here or by an action, and then asks form() for it,
 * which waits until the form exists and is ready.
 */
#pragma once

#include "community/CommunityProgram.h"
#include "publishing/form/PublishForm.h"
#include "store/documents/DocumentLibrary.h"

/// A program of one user, with a finished pattern in its library.
class PublishingProgram : public CommunityProgram {
public:
    PublishingProgram(StandInServer &server, const Account &user)
        : CommunityProgram(server, user)
    {
        PatternDocument document{.id = "cat", .name = "Cat", .width = 8, .height = 8, .colors = {{"A1", "#FF0000"}}};
        document.frames = {{.id = "frame", .layers = {{.id = "layer"}}}};
        document.frames[0].layers[0].pixels.set(2, 3, "A1");
        document.createdAt = document.updatedAt = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
        document.beadBrandKey = "mard"; // the user's, or he would be asked
        document.designStage = DesignStage::done;
        store(document);
    }

    void store(const PatternDocument &document) { await(shared<DocumentLibrary>().save(document)); }
    PatternDocument stored() { return *await(shared<DocumentLibrary>().load("cat")); }

    void openForm() { open("/publish/cat"); }
    /// Waits until the user can write.
    template <class Form = PublishForm> Form &form() const
    {
        Form *form = nullptr;
        const bool isReady = QTest::qWaitFor([&] {
            form = find<Form>(window().contentItem());
            // A form without an isReady property yields an invalid QVariant, which isn't equal to
            // false, so it counts as ready as soon as it is found.
            return form && form->property("isReady") != false;
        });
        if (!isReady)
            qFatal("no form is open");
        return *form;
    }

private:
    template <class Form> static Form *find(const QQuickItem *item)
    {
        if (auto *form = item->findChild<Form *>())
            return form;
        // findChild follows QObject parents, but a quick item can have a visual parent that
        // doesn't own it, so the visual children are searched as well.
        for (const QQuickItem *child : item->childItems()) {
            if (Form *form = find<Form>(child))
                return form;
        }
        return nullptr;
    }
};
