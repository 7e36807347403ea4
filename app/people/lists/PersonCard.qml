import Tessellane.Community
import Tessellane.Components

// A person in a list of the PeopleList kind.
Card {
    required property var modelData

    implicitHeight: row.height

    PersonRow { id: row; width: parent.width; person: modelData }
}
