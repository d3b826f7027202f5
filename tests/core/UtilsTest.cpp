/*
 * Checks small helpers that do not depend on one another: versions, deep links, the state machine,
 * lists as text, showing one of several parts, random order and the collections shared by threads.
 * Where a helper refuses its input, the tests also check that it throws or leaves the former state
 * alone.
 */
#include <gtest/gtest.h>
#include <numeric>
#include <thread>

#include "core/links/DeepLink.h"
#include "core/states/StateMachine.h"
#include "core/utils/ListExtensions.h"
#include "core/utils/Sort.h"
#include "core/utils/SynchronizedHashSet.h"
#include "core/utils/SynchronizedList.h"
#include "core/utils/VersionsComparer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UiStage.h"

namespace core {
namespace {

TEST(VersionsComparer, ComparesNumbersNotTexts) {
    struct Case {
        const char *a, *b;
        int order;
    };
    // "1.10" comes after "1.9" because 10 is more than 9, though as text it would come before. A
    // missing part counts as less than zero, so "1.2" comes before "1.2.0". The pair is also
    // compared the other way round and must give the opposite sign.
    for (const Case& c : {Case{"1.10", "1.9", 1}, Case{"1.2", "1.2.0", -1}, Case{"2", "1.9.9", 1},
                          Case{"", "1.0", -1}, Case{"", "", 0}, Case{"1.2.3", "1.2.3", 0}}) {
        EXPECT_EQ(VersionsComparer::Compare(c.a, c.b), c.order) << c.a << " " << c.b;
        EXPECT_EQ(VersionsComparer::Compare(c.b, c.a), -c.order);
    }
    // The last argument is the number of parts that count: 1.4 agrees in two, but 29 and 30 differ
    // in the third.
    EXPECT_TRUE(VersionsComparer::IsSameVersion("1.4.29", "1.4.30", 2));
    EXPECT_FALSE(VersionsComparer::IsSameVersion("1.4.29", "1.4.30", 3));
    EXPECT_FALSE(VersionsComparer::IsSameVersion("1.4", "1.4.1", 3));
    EXPECT_THROW(VersionsComparer::Compare("1.x", "1.2"), std::invalid_argument);
}

TEST(DeepLink, ReadsAddressAndParameters) {
    const DeepLink link("sudoku://friends/add?deep_link_value=addFriend&Name=A+B&name=%C3%BC");
    EXPECT_EQ(link.Scheme(), "sudoku");
    EXPECT_EQ(link.Host(), "friends");
    // Parameter names ignore case, so "Name" and "name" collect their values under one key in the
    // order of the address. The plus sign becomes a space and %C3%BC the UTF-8 letter.
    EXPECT_EQ(link.Get("NAME"), (std::vector<std::string>{"A B", "ü"}));
    EXPECT_TRUE(link.Get("other").empty());

    const DeepLink broken("friends/add?x=1", {{"x", "2"}});
    // Without a scheme the text is no link and leaves all parts empty. The parameters handed in
    // beside it still count, hence "2".
    EXPECT_EQ(broken.URL() + broken.Host() + broken.Scheme(), "");
    EXPECT_EQ(broken.Get("x").front(), "2");
}

struct First final : IEnterState {
    explicit First(std::string& log) : log(log) {}
    void Enter() override { log += "first "; }
    void Exit() override { log += "left "; }
    // Only borrowed: the test declares the text before the machine, so it outlives the states that
    // write to it.
    std::string& log;
};
struct Second final : IEnterStateT<int> {
    explicit Second(std::string& log) : log(log) {}
    void Enter(int payload) override { log += std::to_string(payload); }
    void Exit() override {}
    std::string& log;
};
struct Unknown final : IEnterState {
    void Enter() override {}
    void Exit() override {}
};

TEST(StateMachine, LeavesOneStateForAnotherButNotForAnUnknownOne) {
    std::string log;
    auto container = std::make_unique<StatesContainer>();
    std::vector<std::shared_ptr<IState>> states;
    states.push_back(std::make_shared<First>(log));
    states.push_back(std::make_shared<Second>(log));
    container->SetStates(std::move(states));
    StateMachine machine(std::move(container));
    machine.Enter<First>();
    // Unknown was never put into the container, so First must stay without its Exit being called,
    // or "left" would already be in the log.
    machine.Enter<Unknown>();
    EXPECT_EQ(log, "first ");
    machine.Enter<Second>(7);
    EXPECT_EQ(log, "first left 7");
}

TEST(ListExtensions, AListBecomesATextAndComesBack) {
    using Texts = std::vector<std::string>;
    for (const auto& [list, text] :
         std::map<Texts, std::string>{{{}, ""}, {{"a"}, "a"}, {{"a", "", "b"}, "a;;b"}}) {
        EXPECT_EQ(ListToString(list), text);
        EXPECT_EQ(StringToList(text), list);
    }
    EXPECT_EQ(StringToList<int>(ListToString(std::vector{3, -14})), (std::vector{3, -14}));
    // An empty part, a fraction and a number beyond the 32-bit int are refused instead of being
    // cut to something that fits.
    for (const char* text : {"1;;2", "1.5", "3000000000"}) {
        EXPECT_THROW(StringToList<int>(text), std::invalid_argument) << text;
    }
}

TEST(ListExtensions, ShowsOneOfSeveralParts) {
    const engine::UiStage stage;
    std::map<int, engine::Ref<engine::CanvasGroup>> parts;
    for (const int key : {1, 2, 3}) parts[key] = &engine::Node::Create("part").Add<engine::CanvasGroup>();
    SetActiveOnly(parts, 2);
    EXPECT_FALSE(parts[1]->IsActive() || parts[3]->IsActive());
    EXPECT_TRUE(parts[2]->IsActive());
    // The missing key is noticed before any part is switched, so part 2 is still the one shown.
    EXPECT_THROW(SetActiveOnly(parts, 4), std::out_of_range);
    EXPECT_TRUE(parts[2]->IsActive());
}

TEST(Sort, ChangesTheOrderWhenThatIsGuaranteed) {
    std::vector<int> list(2);
    for (std::uint64_t seed = 0; seed < 20; ++seed) {
        list = {1, 2};
        // Two elements have only one other order, so with the guarantee each of the 20 seeds must
        // swap them.
        Sort::SortRandom(list, true, seed);
        EXPECT_EQ(list, (std::vector<int>{2, 1}));
    }
    std::vector<int> numbers(50);
    std::iota(numbers.begin(), numbers.end(), 0);
    std::vector<int> mixed = numbers;
    // The fixed seed gives the same order in each run. Sorting afterwards shows that no number was
    // lost or doubled.
    Sort::SortRandom(mixed, false, 7);
    EXPECT_NE(mixed, numbers);
    std::ranges::sort(mixed);
    EXPECT_EQ(mixed, numbers);
}

TEST(SynchronizedCollections, TakeAllThatSeveralThreadsAdd) {
    SynchronizedHashSet<int> set;
    SynchronizedList<int> list;
    const auto add = [&](int from) {
        for (int i = from; i < from + 10'000; ++i) {
            set.Add(i);
            list.Add(i);
        }
    };
    {
        // The threads are joined at the end of this block, so the counts below are read when both
        // are done. Their ranges do not overlap, which is why the set must hold 20,000 as well.
        const std::jthread one(add, 0);
        const std::jthread two(add, 10'000);
    }
    EXPECT_EQ(set.Count(), 20'000);
    EXPECT_EQ(list.Count(), 20'000);
    // Source and target are the same set; the call has to come back and change nothing.
    set.AddRange(set);
    EXPECT_EQ(set.Count(), 20'000);
    EXPECT_TRUE(list.Remove(5));
    EXPECT_EQ(list.IndexOf(5), -1);
    // After the removal 19,999 elements are left, so the last index is 19,998.
    EXPECT_THROW(list.RemoveAt(19'999), std::out_of_range);
    EXPECT_THROW(list.Insert(20'001, 1), std::out_of_range);
}

}  // namespace
}  // namespace core
