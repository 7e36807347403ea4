import QtQuick
import Tessellane.Components
import Tessellane.Console

// What people have made after works, and want to show.
ConsolePage {
    title: Texts.translate("adminHomeworkReview")
    list: homeworks
    parts: [{value: 2, label: Texts.translate("adminToReview")}, {value: 1, label: Texts.translate("adminPassed")},
            {value: 3, label: Texts.translate("adminStatusTakenDown")}]
    filters: SuspectChip { queue: homeworks }
    emptyIcon: "photo_library"
    emptyText: Texts.translate(homeworks.part === 2 ? "adminHomeworkNone" : "adminNothingHere")
    delegate: ReviewCard {
        id: card
        queue: homeworks
        subject: view.name
        hasLog: false

        ReviewedHomeworkView { id: view; width: parent.width; homework: card.modelData }
    }

    HomeworkReviews { id: homeworks; part: 2 }
}
