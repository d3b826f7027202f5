/*
 * Tests a container that finds parts by their class or by a base type. Lookups leave entries
 * behind, for hits as well as misses, and these entries affect later additions and removals. The
 * tests therefore depend on the exact order of their calls.
 */
#include <gtest/gtest.h>

#include "engine/container/ComponentsContainer.h"

namespace engine {
namespace {

struct Part {
    virtual ~Part() = default;
};
struct INamed : Part {};
struct Lamp : INamed {};
struct Chair : INamed {};

TEST(ComponentsContainer, FindsTheNewestByClassAndTheOldestByInterface) {
    ComponentsContainer<Part> parts;
    Lamp& first = parts.AddComponent(std::make_shared<Lamp>());
    Lamp& second = parts.AddComponent(std::make_shared<Lamp>());
    // The second Lamp replaces the first under its class, but the interface still leads to the
    // first one.
    EXPECT_EQ(parts.GetComponent<Lamp>(), &second);
    EXPECT_EQ(parts.GetComponent<INamed>(), &first);
    EXPECT_TRUE(parts.RemoveComponent<Lamp>());
    EXPECT_EQ(parts.GetComponent<Lamp>(), &first);
}

TEST(ComponentsContainer, RemembersThatAPartIsMissing) {
    ComponentsContainer<Part> parts;
    EXPECT_FALSE(parts.RemoveComponent<INamed>());
    EXPECT_FALSE(parts.HasComponent<INamed>());
    parts.AddComponent(std::make_shared<Lamp>());
    // The miss above was remembered, and adding a Lamp under its own class does not clear it.
    // Adding a part explicitly as INamed does.
    EXPECT_FALSE(parts.HasComponent<INamed>());
    parts.AddComponent<INamed>(std::make_shared<Chair>());
    EXPECT_TRUE(parts.HasComponent<INamed>());

    EXPECT_FALSE(parts.RemoveComponent(Chair()));

    ComponentsContainer<Part> empty;
    EXPECT_FALSE(empty.HasComponent<Lamp>());
    // Nothing was added, yet this returns true, because the failed lookup left an entry to remove.
    // The next removal finds none.
    EXPECT_TRUE(empty.RemoveComponent<Lamp>());
    EXPECT_FALSE(empty.RemoveComponent<Lamp>());
    EXPECT_FALSE(empty.HasComponent<Lamp>());
    EXPECT_TRUE(empty.RemoveComponent(Lamp()));
}

TEST(ComponentsContainer, NeverFindsARemovedPart) {
    ComponentsContainer<Part> parts;
    const Lamp& lamp = parts.AddComponent(std::make_shared<Lamp>());
    // These lookups store entries for both base types, which removing the lamp has to clear as
    // well.
    ASSERT_TRUE(parts.HasComponent<Part>() && parts.HasComponent<INamed>());
    EXPECT_TRUE(parts.RemoveComponent(lamp));
    EXPECT_FALSE(parts.HasComponent<Part>());
    EXPECT_FALSE(parts.HasComponent<INamed>());
    EXPECT_FALSE(parts.HasComponent<Lamp>());
}

}  // namespace
}  // namespace engine
